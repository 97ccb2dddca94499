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
        nameof(Const.CHARACTER_HEALING_LAYER_PREFAB), nameof(Const.CHARACTER_HEALTHBAR_PREFAB),
    ];

    /// <summary>Every screen and widget that code opens by its path.</summary>
    private static IEnumerable<(string Source, string Id)> TemplatePaths =>
        from path in typeof(Const).GetFields()
        where path.IsLiteral && path.Name.EndsWith("_PREFAB", StringComparison.Ordinal) && !pathsWithoutTemplate.Contains(path.Name)
        select ($"Const.{path.Name}", (string)path.GetRawConstantValue()!);

    [Fact]
    public void All_content_fits_together()
    {
        GameClasses.Add(typeof(ScreenBoot).Assembly);
        string content = GameContent.Install();

        var errors = ContentCheck.Run(content, FindBundles(Path.Combine(content, Assets.BUNDLE_FOLDER)), TemplatePaths, AuthoredTextRule.Of(content).Check);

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
