using Engine;

namespace Brask;

/// <summary>Gives a template a stable id, by which any copy of the component finds that template again.</summary>
public sealed class TemplatePointer : Component
{
    private static List<TemplatePointer>? s_TemplatePointers;

    [Stored] private string m_GUIDSerialized = Guid.Empty.ToString();

    private Guid m_GUID;
    private SceneObject? m_Template;

    /// <summary>Collects the pointers on all loaded templates. Templates loaded later count only after a forced rebuild.</summary>
    public static void BuildTemplatePointers(bool ForceRebuild = false)
    {
        if (s_TemplatePointers != null && !ForceRebuild)
            return;
        s_TemplatePointers = [];
        EngineHost.OnReset(static () => s_TemplatePointers = null);
        List<TemplatePointer> found = [];
        foreach (var template in Assets.GetLoaded<SceneObject>())
        {
            found.Clear();
            template.GetAllInChildren(found, inactive: true);
            s_TemplatePointers.AddRange(found);
        }
    }

    /// <summary>A text that is no GUID counts as the empty one.</summary>
    public void BuildGUIDIfNecessary()
    {
        if (m_GUID == Guid.Empty && Guid.TryParse(m_GUIDSerialized, out var parsed))
            m_GUID = parsed;
    }

    public void GenerateGUID() => m_GUIDSerialized = (m_GUID = Guid.NewGuid()).ToString();

    public string GetGUIDAsString() => GetGUID().ToString();

    public bool IsGUIDEmpty() => GetGUID() == Guid.Empty;

    public bool Is(TemplatePointer? other) => other?.GetGUID() == GetGUID();

    public SceneObject? GetTemplate()
    {
        BuildTemplatePointers();
        return m_Template = m_Template.Live() ?? s_TemplatePointers!.Find(pointer => Is(pointer.Live()))?.Object;
    }

    protected override void OnCreate() => BuildTemplatePointers();

    private Guid GetGUID()
    {
        BuildGUIDIfNecessary();
        return m_GUID;
    }
}
