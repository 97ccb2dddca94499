/*
 * Loads a row from its prefab, fills it and hands it to the caller, all before the creating method
 * returns. Numbers can count up, while ready-made configs are shown as they are.
 */
namespace Brask.Sarvik.UI;

/// <summary>A before-and-after row of two plain values, for the player's level-up and the castle.</summary>
public sealed class MightSummaryComparisonWidget : SummaryComparisonWidget
{
    /// <param name="onWidgetCreated">Places, shows and animates the row.</param>
    public static void CreateComparisonWidget(int oldValue, int newValue, string localizationKey, Action<SummaryComparisonWidget> onWidgetCreated) =>
        Load(row => row.SetupNumbers(oldValue, newValue, value => Texts.Localize(localizationKey, value), oldValue != newValue), onWidgetCreated);

    /// <summary>
    /// The caller must say whether the value changed, as the configs aren't compared here.
    /// </summary>
    public static void LoadComparisonWidget(
        CharacterMightWidget.Config oldConfig, CharacterMightWidget.Config newConfig, bool didChange, Action<SummaryComparisonWidget> onWidgetCreated) =>
        Load(row => row.SetupWidget(oldConfig, newConfig, didChange), onWidgetCreated);

    private static void Load(Action<MightSummaryComparisonWidget> setUp, Action<SummaryComparisonWidget> onWidgetCreated)
    {
        // Without the prefab the callback isn't called, so no caller may wait for it.
        if (UIPrefabsManager.Load<MightSummaryComparisonWidget>(Const.CHARACTER_MIGHT_COMPARISON_PREFAB) is not { } row)
            return;

        // Setting up comes first: it hides the row and prepares the count that the callback's
        // animation may start.
        setUp(row);
        onWidgetCreated(row);
    }
}
