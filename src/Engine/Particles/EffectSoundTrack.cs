namespace Engine;

internal sealed class EffectSoundTrack(EffectJson words, string on) : EffectTrack(words, on)
{
    public string Name { get; } = words.Text("sound")!;
}
