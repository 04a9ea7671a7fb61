/*
 * Moves and draws the particles of one emitter. Step ages the living ones, drops those whose time
 * is up and then lets Emit add new ones at the style's rate; Draw works out colour, size and sway
 * from the style and each particle's age, and hands on quads in runs that share a texture. What
 * chance picks is fixed at birth, while colours, growth and fades follow later changes of the
 * style.
 */
#include "engine/render/Particles.h"

#include <algorithm>

#include "engine/base/Random.h"

namespace engine {

namespace {

// A stream of its own: however much is strewn about, the player's luck stays the same.
Random chance;

float Pick(Vec2 range) { return chance.Float(range.x, range.y); }

} // namespace

void Particles::Start(float ahead) {
    alive.clear();
    age = due = 0;
    // Set before the loop below, or Step would start everything over.
    started = true;
    if (emitting)
        for (int i = 0; i < style.burst; ++i) Emit();
    // Particles born in one step all begin at age 0, so short steps spread them out: 0.25 seconds
    // run as 0.1, 0.1 and 0.05.
    constexpr float step = 0.1f;
    for (; ahead > 0; ahead -= step) Step(std::min(ahead, step));
}

void Particles::Emit() {
    // A birth beyond the limit is lost, not put off, since Step counts it as done.
    if (static_cast<int>(alive.size()) >= style.most) return;
    // The spread is the whole width: 60 around an angle of 90 gives 60 to 120.
    float angle = (style.angle + chance.Float(-style.spread, style.spread) / 2) * pi / 180, speed = Pick(style.speed);
    Particle& born = alive.emplace_back();
    born.place = {chance.Float(-style.area.x, style.area.x) / 2, chance.Float(-style.area.y, style.area.y) / 2};
    born.speed = Vec2{std::cos(angle), std::sin(angle)} * speed;
    born.age = 0;
    // Draw divides by the life, so it can't be 0.
    born.life = std::max(Pick(style.life), 0.001f);
    born.size = Pick(style.size);
    born.turn = Pick(style.turn);
    born.spin = Pick(style.spin);
    born.swayStart = chance.Float(0, 2 * pi);
    born.sprite = chance.Int(0, static_cast<int>(style.sprites.size()) - 1);
}

void Particles::Step(float seconds) {
    if (!started) Start();
    // Held at 0, so that strong drag in a long step stops a particle instead of sending it
    // backwards.
    float kept = std::max(0.f, 1 - style.drag * seconds);
    for (Particle& particle : alive) {
        particle.age += seconds;
        particle.speed = (particle.speed + style.gravity * seconds) * kept;
        particle.place += particle.speed * seconds;
        particle.turn += particle.spin * seconds;
    }
    // Before the births, so that the dead free their places under the limit.
    std::erase_if(alive, [](const Particle& particle) { return particle.age >= particle.life; });

    age += seconds;
    if (!emitting || (style.duration > 0 && age > style.duration)) return;
    // The fraction is carried over: a rate of 30 with steps of 1/60 second adds 0.5 each time, a
    // particle every other step.
    due += style.rate * seconds;
    for (; due >= 1; --due) Emit();
}

bool Particles::Finished() const {
    bool more = emitting && style.rate > 0 && (style.duration <= 0 || age < style.duration);
    return started && !more && alive.empty();
}

void Particles::Draw(DrawList& list, const Affine& toWorld, float alpha, Color tint) {
    const Texture* texture = nullptr;
    auto flush = [&] {
        if (!quads.empty()) list.Add(texture, quads.data(), static_cast<int>(quads.size()), toWorld, alpha);
        quads.clear();
    };
    for (const Particle& particle : alive) {
        // The style's list may have become shorter since the birth.
        SpritePtr shown =
            particle.sprite < static_cast<int>(style.sprites.size()) ? style.sprites[particle.sprite] : nullptr;
        if (!shown || !shown->texture) continue;
        const Sprite& sprite = *shown;
        // Must come before the texture changes, as flush hands over the gathered quads with the
        // old one.
        if (texture != sprite.texture.get()) flush();
        texture = sprite.texture.get();

        float t = particle.age / particle.life;
        Color color = Lerp(style.from, style.to, t) * tint;
        // With a fade of 0.1, an age share of 0.05 gives half the alpha. A fade of 0 is skipped,
        // so nothing is divided by it.
        if (t < style.fadeIn) color.a *= t / style.fadeIn;
        if (1 - t < style.fadeOut) color.a *= (1 - t) / style.fadeOut;

        float turn = particle.turn;
        if (style.along) turn += std::atan2(particle.speed.y, particle.speed.x) * 180 / pi;
        Vec2 place = particle.place;
        if (style.sway != 0)
            place.x += style.sway * std::sin(particle.swayStart + particle.age / style.swayTime * 2 * pi);
        float size = particle.size * Lerp(style.grow.x, style.grow.y, t);
        Affine turned = Affine::Placed(place, turn, {size, size});

        Vec2 whole = sprite.size;
        size_t first = quads.size();
        BuildSpriteQuads(sprite, {-whole.x * sprite.pivot.x, -whole.y * sprite.pivot.y, whole.x, whole.y}, color,
                         ImageFill::Whole, 1, quads);
        // Only the quads just added; those before them are already in place.
        for (size_t i = first; i < quads.size(); ++i)
            for (Vertex& corner : quads[i].corners) corner.position = turned(corner.position);
    }
    flush();
}

} // namespace engine
