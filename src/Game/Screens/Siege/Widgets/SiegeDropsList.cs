/*
 * Turns each amount other than 0 into a line of text, influence first, and loads a widget for each
 * line. The loads may finish late, so the list in widgetConfigs also marks the latest Init: a load
 * begun by an earlier call finds a different list there and destroys its widget instead of adding
 * an outdated line.
 */
using System.Globalization;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a siege brings or costs, a line for each thing.</summary>
public sealed class SiegeDropsList : UIComponentBase
{
    [Stored] private Transform Container = null!;

    /// <summary>With {0} for the icon and the amount, which never has a sign.</summary>
    [Stored] private string WinFormat = "";
    [Stored] private string LoseFormat = "";

    private List<SiegeDropsWidget.WidgetConfig> widgetConfigs = [];

    public void Init(SiegeOutCome? outcome) => Init(outcome?.DeltaInfluences ?? 0, outcome?.Rewards);

    /// <summary>Replaces the lines. What is 0 has none.</summary>
    public void Init(int deltaInfluences, List<ProductDrop>? rewards)
    {
        // Must be a new list, not a cleared one, since the callbacks below compare references.
        var lines = widgetConfigs = [];
        if (deltaInfluences != 0)
            AddLine(deltaInfluences, $"{Const.INLINE_ICON_TROPHY}{Math.Abs(deltaInfluences)}");
        foreach (var reward in (rewards ?? []).Where(reward => reward.GetQuantity() != 0))
            AddLine(reward.GetQuantity(), GameCurrency.FormatWithIcon(reward.GetID(), Math.Abs(reward.GetQuantity())));

        UIUtility.ClearChildren(Container);
        foreach (var line in lines)
        {
            UIPrefabsManager.LoadAsync<SiegeDropsWidget>(Const.SIEGE_DROPS_WIDGET_PREFAB, instantiate: true, widget =>
            {
                if (lines != widgetConfigs || Destroyed)
                {
                    widget?.Object.Destroy();
                    return;
                }
                widget?.Object.SetParent(Container.Object);
                widget?.Init(line);
            });
        }
    }

    /// <summary>
    /// The sign only chooses the format: -12 becomes "12" within LoseFormat. Init has already left
    /// out 0.
    /// </summary>
    private void AddLine(int change, string amount) =>
        widgetConfigs.Add(new(string.Format(CultureInfo.CurrentCulture, change > 0 ? WinFormat : LoseFormat, amount)));
}
