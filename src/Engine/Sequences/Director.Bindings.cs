namespace Engine;

// What it plays, and what the names in it mean in this scene.
public sealed partial class Director
{
    private Sequence? authored;
    private Sequence? own;

    /// <summary>Its own copy of what it was given: what is changed in it stays with this director.</summary>
    public Sequence? Sequence
    {
        get => own ??= authored?.Copy();
        set
        {
            Stop();
            (authored, own, time) = (value, null, 0);
        }
    }

    /// <summary>What the tracks of these names are bound to.</summary>
    public List<DirectorBinding> Bindings { get; set; } = [];

    /// <summary>What clips call by these names: cameras, for the most part.</summary>
    public List<DirectorBinding> References { get; set; } = [];

    /// <summary>What follows the track: an object or a component; null for nothing.</summary>
    public object? GetBinding(SequenceTrack track) => (track.Bound ?? Find(Bindings, track.Name)).Live();

    /// <summary>For this track alone; null leaves it to <see cref="Bindings"/> again.</summary>
    public void SetBinding(SequenceTrack track, object? target) => track.Bound = target;

    /// <summary>What that name means here: the object, or what it has of that type.</summary>
    public T? GetReference<T>(string name) where T : class =>
        Find(References, name) is { } target ? FieldCandidates.Find(target, typeof(T)) as T : null;

    public void SetReference(string name, SceneObject? target)
    {
        References.RemoveAll(reference => reference.Name == name);
        References.Add(new() { Name = name, To = target });
    }

    private static SceneObject? Find(List<DirectorBinding> among, string name)
    {
        foreach (var one in among)
            if (one.Name == name)
                return one.To.Live();
        return null;
    }

    private void CopyBindings(Director copy, Copier copier)
    {
        (copy.authored, copy.own) = (authored, own?.Copy());
        (copy.Bindings, copy.References) = (copier.Value(Bindings), copier.Value(References));
        foreach (var track in copy.own?.Tracks ?? [])
            track.Bound = track.Bound is null ? null : copier.Find(track.Bound);
    }
}
