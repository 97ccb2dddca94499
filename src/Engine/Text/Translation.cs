namespace Engine;

/// <summary>Translates the texts that templates author. The game supplies the translator and says when its language changes.</summary>
public static class Translation
{
    /// <summary>Turns a key into the text to show. Without one, keys are shown as they are.</summary>
    public static Func<string, string>? Translator
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Translates every authored text in the scenes again.</summary>
    public static void Refresh()
    {
        foreach (var label in Scenes.All<Label>(inactive: true))
            label.TextKey = label.TextKey;
        foreach (var dropdown in Scenes.All<Dropdown>(inactive: true))
            dropdown.OptionKeys = dropdown.OptionKeys;
    }

    internal static string Translate(string key) => Translator?.Invoke(key) ?? key;
}
