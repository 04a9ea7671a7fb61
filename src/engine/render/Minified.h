#pragma once
#include <cstdint>
#include <vector>

struct SDL_Renderer;
struct SDL_Texture;

namespace engine {

// Smaller copies of a texture for the graphics device, each half the size of the one before, so that a picture drawn
// small stays smooth. SDL's drawing has no such thing, but lets OpenGL through; elsewhere these do nothing.
namespace Minified {

// After the device was opened.
void Open(SDL_Renderer* device);
// After the texture was made on the device, and before Renew. The bytes that the smaller copies take up.
size_t Prepare(SDL_Texture* texture, int width, int height);
// Rows of the full size from which renewing starts and where it ends, given what changed.
int FirstRow(int changedFrom);
int RowsEnd(int changedTo, int height);
// `rows` are the new rows from..to; what it holds afterwards is of no use.
void Renew(SDL_Texture* texture, std::vector<uint32_t>& rows, int width, int height, int from, int to);

} // namespace Minified

} // namespace engine
