using System.Reflection;
using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Tests;

/// <summary>A test project's own classes and templates (in its folder <c>UI/Templates</c>), opened like the game's.</summary>
internal static class TestTemplates
{
    private const string BUNDLE = "tests_bundle";

    public static void Add(Assembly tests)
    {
        GameClasses.Add(tests);
        string folder = Path.Combine(Assets.FindContentFolder()!, "../tests", tests.GetName().Name!, "UI/Templates");
        if (!Directory.Exists(folder))
            return;
        Assets.OpenBundle(Path.GetFullPath(folder), "assets/bundles/" + BUNDLE);
        ScreenBoot.AddScreenBundle(BUNDLE);
    }
}
