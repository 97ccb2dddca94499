using Engine;

namespace Brask.Sarvik;

/// <summary>A switch for material tools: at most one of its keywords is enabled.</summary>
public sealed record ShaderFeatureWidget
{
    public string undoLabel = "";
    public string label = "";
    public string materialPropertyName = "";
    public string[] keywordLabels = [];
    public string[] keywords = [];

    /// <summary>The index of the enabled keyword; -1 for none.</summary>
    public int state = -1;

    public bool Active => state >= 0;

    public void ReadState(Material material) => state = Array.FindIndex(keywords, keyword => material.Find(keyword) is { X: not 0 });

    public void SetActive(bool active, Material material)
    {
        state = active ? 0 : -1;
        SetStateKeywordsAndMaterialProperty(material);
    }

    public void SetStateKeywordsAndMaterialProperty(Material material)
    {
        for (int i = 0; i < keywords.Length; i++)
            material.Set(keywords[i], i == state);
        if (materialPropertyName != "")
            material.Set(materialPropertyName, (float)state);
    }
}
