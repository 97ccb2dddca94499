/*
 * Carries the sound name that Particles raises when its pass reaches At.
 */
namespace Engine;

internal sealed class EffectSoundTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    public string Name { get; } = json.Text("sound")!;
}
