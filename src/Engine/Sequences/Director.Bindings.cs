namespace Engine;

// The sequence and the scene objects bound to its names.
public sealed partial class Director
{
    private Sequence? authored;
    private Sequence? own;

    /// <summary>A private copy of the assigned sequence, so changes affect only this director.</summary>
    public Sequence? Sequence
    {
        get => own ??= authored?.Copy();
        set
        {
            Stop();
            authored = value;
            own = null;
            time = 0;
        }
    }

    /// <summary>The targets of tracks, by track name.</summary>
    public List<DirectorBinding> Bindings { get; set; } = [];

    /// <summary>The objects that clips refer to by name, mostly cameras.</summary>
    public List<DirectorBinding> References { get; set; } = [];

    /// <summary>The object or component bound to the track, or null.</summary>
    public object? GetBinding(SequenceTrack track) => (track.Bound ?? Find(Bindings, track.Name)).Live();

    /// <summary>Overrides the binding of one track. Null restores the one from <see cref="Bindings"/>.</summary>
    public void SetBinding(SequenceTrack track, object? target) => track.Bound = target;

    /// <summary>Resolves a name to its object, or to that object's component of the type.</summary>
    public T? GetReference<T>(string name) where T : class =>
        Find(References, name) is { } target ? FieldCandidates.Find(target, typeof(T)) as T : null;

    public void SetReference(string name, SceneObject? target)
    {
        References.RemoveAll(reference => reference.Name == name);
        References.Add(new() { Name = name, To = target });
    }

    private static SceneObject? Find(List<DirectorBinding> among, string name)
    {
        foreach (var binding in among)
            if (binding.Name == name)
                return binding.To.Live();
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
