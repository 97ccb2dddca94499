namespace Engine;

/// <summary>
/// Validates content: loads every file of a content folder and lists the errors. It needs a running engine, which may be
/// headless, and leaves that content installed.
/// </summary>
public static class ContentCheck
{
    private static Func<AuthoredText, string?>? textRule;

    /// <param name="bundles">The folders or zip files of the bundles, as the game opens them.</param>
    /// <param name="paths">The asset ids that code refers to, each with the name of its source.</param>
    /// <param name="checkText">Says what is wrong with an authored text, or null.</param>
    public static IReadOnlyList<ContentError> Run(
        string folder, IEnumerable<string> bundles, IEnumerable<(string Source, string Id)>? paths = null, Func<AuthoredText, string?>? checkText = null) =>
        ContentErrors.Collect(() =>
        {
            textRule = checkText;
            Assets.Install(folder);
            var all = bundles.Select(bundle => Assets.OpenBundle(bundle)).OfType<Bundle>().ToList();
            // Keep the assets alive, so that none is read twice.
            var assets = new List<object?>();
            foreach (var bundle in all.Prepend(Assets.Installed))
                CheckFiles(bundle, assets);
            Styles.Check();
            ClipLibrary.Check();
            foreach (var (source, id) in paths ?? [])
                if (Assets.Find(id, typeof(object)) is null)
                    ContentErrors.Report(new(source, 0, $"There is no asset '{id}'{Assets.Hint(id)}"));
            foreach (var bundle in all)
                bundle.Close();
            GC.KeepAlive(assets);
        });

    internal static void NoteText(SetAttribute setting)
    {
        if (!ContentErrors.AreCollected)
            return;
        var location = setting.File.ErrorAt(setting.At, "");
        if (textRule?.Invoke(new(location.File, location.Line, setting.Value)) is { } message)
            setting.Report(message);
    }

    private static void CheckFiles(Bundle bundle, List<object?> assets)
    {
        foreach (string hidden in bundle.Files.CaseConflicts)
            ContentErrors.Report(new(hidden, 0, "Another file's name differs only in case"));
        foreach (var entry in bundle.AllFiles())
        {
            object? asset = Assets.Load(entry, typeof(object));
            assets.Add(asset);
            if (asset is Sheet sheet)
                assets.AddRange(sheet.Templates.Select(template => Assets.Load(template, typeof(SceneObject))));
        }
    }
}
