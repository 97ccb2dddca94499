namespace Engine;

/// <summary>A set of sound groups, loaded from a file.</summary>
public sealed class SoundMixer
{
    public List<SoundGroup> Groups { get; set; } = [];

    public SoundGroup? Find(string name) => Groups.Find(group => group.Name == name);
}
