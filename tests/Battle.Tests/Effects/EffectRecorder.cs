/*
 * Counts or collects the messages sent to its scene object through methods marked [Handler], so
 * that a test can assert on them after running frames.
 */
using Engine;

namespace Brask.Tests.Battle;

/// <summary>Records the messages of effects.</summary>
public sealed class EffectRecorder : Component
{
    public List<FXEventPayload> Hits { get; } = [];

    public int Ends { get; private set; }

    public int Arrivals { get; private set; }

    [Handler] private void OnFXHitEvent(FXEventPayload payload) => Hits.Add(payload);

    [Handler] private void OnFXEvent() => Ends++;

    [Handler] private void OnFXProjectileDestroyed() => Arrivals++;
}
