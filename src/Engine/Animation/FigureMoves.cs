namespace Engine;

/// <summary>Finds the moves of a figure: the files that the cast of its library names for it, from the folder <c>moves</c> beside its own.</summary>
internal static class FigureMoves
{
    /// <param name="id">The figure's asset id.</param>
    public static Dictionary<string, Clip> Load(string id, Bundle bundle)
    {
        string folder = AssetId.Folder(AssetId.Folder(id)) + "/moves/";
        var moves = new Dictionary<string, Clip>();
        if (Assets.Find(folder + "cast", typeof(MoveCast), bundle) is null)
            return moves;
        var files = Assets.Load<MoveCast>(folder + "cast", bundle)?.Files.GetValueOrDefault(AssetId.Name(id)) ?? [];
        // A later file's clip takes the place of an earlier one.
        foreach (string file in files)
            foreach (var clip in Assets.Load<MoveFile>(folder + file, bundle)?.Clips ?? [])
                moves[clip.Name] = clip;
        return moves;
    }
}
