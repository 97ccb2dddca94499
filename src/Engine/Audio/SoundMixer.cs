namespace Engine;

/// <summary>A set of sound groups, loaded from a file.</summary>
public sealed class SoundMixer
{
    public List<SoundGroup> Groups { get; set; } = [];

    public SoundGroup? Find(string name)
    {
        // Every sound asks for its group, and a lambda would allocate.
        foreach (var group in Groups)
            if (group.Name == name)
                return group;
        return null;
    }
}
