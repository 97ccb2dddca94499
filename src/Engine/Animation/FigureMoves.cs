namespace Engine;

/// <summary>The moves of a figure: the files that the cast of its library names for it, from the folder <c>moves</c> beside its own.</summary>
internal sealed class FigureMoves
{
    // Held, so that figures that share a file share its clips.
    private readonly List<MoveFile> files = [];

    /// <param name="id">The figure's asset id.</param>
    public FigureMoves(string id, Bundle bundle)
    {
        string folder = AssetId.Folder(AssetId.Folder(id)) + "/moves/";
        if (Assets.Find(folder + "cast", typeof(MoveCast), bundle) is null)
            return;
        foreach (string name in Assets.Load<MoveCast>(folder + "cast", bundle)?.Files.GetValueOrDefault(AssetId.Name(id)) ?? [])
            if (Assets.Load<MoveFile>(folder + name, bundle) is { } file)
                files.Add(file);
        // A later file's clip takes the place of an earlier one.
        foreach (var file in files)
            foreach (var clip in file.Clips)
                Clips[clip.Name] = clip;
    }

    public Dictionary<string, Clip> Clips { get; } = [];
}
