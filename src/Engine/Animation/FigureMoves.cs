namespace Engine;

/// <summary>A figure's clips, loaded from the files that its library's cast lists for it in the <c>moves</c> folder.</summary>
internal sealed class FigureMoves
{
    // Keeps the files loaded, so that figures with the same file share its clips.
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
        // A clip in a later file replaces one of the same name in an earlier file.
        foreach (var file in files)
            foreach (var clip in file.Clips)
                Clips[clip.Name] = clip;
    }

    public Dictionary<string, Clip> Clips { get; } = [];
}
