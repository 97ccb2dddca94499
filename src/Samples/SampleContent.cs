using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The classes and templates of the demos, on top of the game's own.</summary>
public static class SampleContent
{
    /// <summary>Every screen that opens alone, the demos included.</summary>
    public static IReadOnlyDictionary<string, PreviewScreen> Screens => field ??= PreviewScreen.FindAll(typeof(SampleContent).Assembly);

    /// <summary>Installs the game's content and all classes that templates name, without a boot.</summary>
    /// <returns>The content folder.</returns>
    public static string Install()
    {
        GameClasses.Add(typeof(ScreenBoot).Assembly);
        GameClasses.Add(typeof(SampleContent).Assembly);
        return GameContent.Install();
    }

    /// <summary>Lets a booted game open the demos' screens by their paths.</summary>
    public static void Add()
    {
        GameClasses.Add(typeof(SampleContent).Assembly);
        ScreenBoot.AddScreenBundle("samples_bundle");
    }
}
