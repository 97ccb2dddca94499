using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A before-and-after row of two plain values. A changed value is green.</summary>
public sealed class MightSummaryComparisonWidget : SummaryComparisonWidget
{
    private const string ROW_TEMPLATE = Const.CHARACTER_MANAGEMENT_DIR + "MightSummaryComparisonWidget";
    private const string VALUE_TEMPLATE = Const.CHARACTER_MANAGEMENT_DIR + "MightWidget";

    /// <param name="onWidgetCreated">Places, shows and animates the row.</param>
    public static void CreateComparisonWidget(int oldValue, int newValue, string localizationKey, Action<SummaryComparisonWidget> onWidgetCreated)
    {
        if (ServiceLocator.Get<ILocalizationProvider>() is { } texts)
            LoadComparisonWidget(
                new() { StatValue = texts.Localize(localizationKey, oldValue) },
                new() { StatValue = texts.Localize(localizationKey, newValue) },
                oldValue != newValue,
                onWidgetCreated);
    }

    public static void LoadComparisonWidget(
        CharacterMightWidget.Config oldConfig, CharacterMightWidget.Config newConfig, bool didChange, Action<SummaryComparisonWidget> onWidgetCreated)
    {
        if (UIPrefabsManager.Load<MightSummaryComparisonWidget>(ROW_TEMPLATE) is not { } row)
            return;

        row.SetupWidget(oldConfig, newConfig, didChange);
        onWidgetCreated(row);
    }

    public void SetupWidget(CharacterMightWidget.Config oldConfig, CharacterMightWidget.Config newConfig, bool didChange)
    {
        Init(new() { DidChange = didChange });
        CreateMightWidget(oldConfig, _PreviousObjectContainer, changeColor: false);
        CreateMightWidget(newConfig, _CurrentObjectContainer, didChange);
        SetContainerActive(false);
    }

    public void CreateMightWidget(CharacterMightWidget.Config config, SceneObject container, bool changeColor)
    {
        if (UIPrefabsManager.Load<CharacterMightWidget>(VALUE_TEMPLATE) is not { } value)
            return;

        value.Object.SetParent(container);
        if (changeColor)
            value.SetValueTextColor(Palette.Get("gain"));
        value.Init(config);
    }
}
