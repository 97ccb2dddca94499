namespace Engine;

/// <summary>Loads authored XML by its root element. Any unregistered root is an object template.</summary>
internal static class XmlAsset
{
    private static readonly Dictionary<string, (Type Type, Func<XmlFile, object> Read)> roots = new()
    {
        ["Sheet"] = (typeof(Sheet), SheetReader.Read),
        ["Styles"] = (typeof(StyleFile), StyleFile.Read),
        ["Font"] = (typeof(Font), FontFile.Read),
        ["Clips"] = (typeof(ClipFile), ClipFile.Read),
        ["Controller"] = (typeof(Controller), ControllerReader.Read),
        ["Sequence"] = (typeof(Sequence), SequenceReader.Read),
        ["Material"] = (typeof(Material), MaterialReader.Read),
        ["Data"] = (typeof(object), RecordReader.ReadData),
    };

    /// <summary>Registers a root element named after the type, which is read as a record.</summary>
    public static void Add<T>() where T : class, new() =>
        roots[typeof(T).Name] = (typeof(T), file => RecordReader.Read(file, typeof(T)));

    public static bool Holds(Type type) => roots.Values.Any(root => root.Type == type && type != typeof(object));

    public static object Load(AssetFile asset)
    {
        var file = XmlFile.Read(asset);
        return roots.TryGetValue(file.Root.Name.LocalName, out var root) ? root.Read(file) : TemplateReader.Read(file);
    }
}
