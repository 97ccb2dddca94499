namespace Engine;

/// <summary>The groups of a game's sounds, as a file lists them.</summary>
public sealed class SoundMixer
{
    public List<SoundGroup> Groups { get; set; } = [];

    public SoundGroup? Find(string name) => Groups.Find(group => group.Name == name);
}
