using System.Reflection;
using Brask.Pellam.UI.Store;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Content;

/// <summary>The compiler of the content: a wrong name in a template would only be missed when somebody sees the screen.</summary>
public sealed class ContentTests : HostTest
{
    // Nothing loads these: some are only a name or the beginning of a path, the others belong to widgets that no screen has.
    private static readonly string[] pathsWithoutTemplate =
    [
        nameof(Const.UI_FX_MANAGER_PREFAB), nameof(Const.GACHA_DROP_RATE_GROUP_PREFAB), nameof(Const.GENERIC_LOGIN_REWARD_CELL_PREFAB),
        nameof(Const.SUBHEADER_TOOLTIP_PREFAB), nameof(Const.CHARACTER_CODEX_CARD_PREFAB), nameof(Const.IDOL_CARD_PREFAB),
        nameof(Const.CHARACTER_HEALING_LAYER_PREFAB), nameof(Const.CHARACTER_HEALTHBAR_PREFAB), nameof(CoreConst.GLOBAL_CALLOUT_TEMPLATE),
        nameof(Const.BUTTON_BASE_BLUE_ICON), nameof(Const.BUTTON_BASE_GREY_ICON), nameof(Const.BUTTON_BASE_RED_ICON),
        nameof(StoreHelper.STORE_WIDGET_TAG_PREFAB), nameof(StoreHelper.STORE_WIDGET_TAG_TIMER_PREFAB),
    ];

    /// <summary>Every constant path to a screen, widget or picture. What gets completed ends in a slash or underscore, or holds a brace.</summary>
    private static IEnumerable<(string Source, string Id)> Paths =>
        from type in typeof(GameContent).Assembly.GetTypes()
        from path in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where path.IsLiteral && path.FieldType == typeof(string) && !pathsWithoutTemplate.Contains(path.Name)
        let id = (string)path.GetRawConstantValue()!
        where id.StartsWith(Const.UI_DIR, StringComparison.Ordinal) || id.StartsWith(CoreConst.UI_DIR, StringComparison.Ordinal)
        where !id.EndsWith('/') && !id.EndsWith('_') && !id.Contains('{')
        select ($"{type.Name}.{path.Name}", id);

    [Fact]
    public void All_content_fits_together()
    {
        GameClasses.Add(typeof(ScreenBoot).Assembly);
        string content = GameContent.Install();

        var errors = ContentCheck.Run(content, FindBundles(Path.Combine(content, Assets.BUNDLE_FOLDER)), Paths, AuthoredTextRule.Of(content).Check);

        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    [Theory]
    [InlineData("<Label Text='ID_BOTH x3 / 12'/>", null)]
    [InlineData("<Label Text='Sell'/>", "'Sell' is not translated: use a text id")]
    [InlineData("<Label Text='ID_BOTH:'/>", "There is no text ID_BOTH:")]
    [InlineData("<Label Text='ID_ENGLISH'/>", "ID_ENGLISH has no German text")]
    [InlineData("<Dropdown Options='ID_BOTH ID_TYPO'/>", "There is no text ID_TYPO")]
    public void Templates_may_only_name_translated_texts(string template, string? error)
    {
        var folder = Directory.CreateTempSubdirectory("content");
        File.WriteAllText(Path.Combine(folder.FullName, "screen.xml"), template);
        var rule = new AuthoredTextRule(new Dictionary<string, IReadOnlySet<string>>
        {
            ["en"] = new HashSet<string> { "ID_BOTH", "ID_ENGLISH" },
            ["de"] = new HashSet<string> { "ID_BOTH" },
        });

        var errors = ContentCheck.Run(folder.FullName, [], checkText: rule.Check);
        folder.Delete(recursive: true);

        Assert.Equal(error, errors.SingleOrDefault()?.Message);
    }

    /// <summary>A folder that holds only other folders and is not named as a bundle groups bundles; every other one is checked.</summary>
    private static IEnumerable<string> FindBundles(string folder) => Directory.EnumerateDirectories(folder).SelectMany(inner =>
        inner.EndsWith("_bundle", StringComparison.OrdinalIgnoreCase) || Directory.EnumerateFiles(inner).Any(file => !file.EndsWith(".md"))
            ? [inner]
            : FindBundles(inner));
}
