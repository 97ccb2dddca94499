using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A loading view. It is on the loading layer, and other windows aren't notified of it.</summary>
public class LoadingViewController : WindowController
{
    private const string SHOW_TIPS = "show_tips_on_loading_screen";

    /// <summary>Blocks input if requested.</summary>
    [Stored] protected Graphic? InputBlocker;
    [Stored] protected Label? _TooltipText;

    // Loading views open silently.
    public LoadingViewController() => audioEvent_onopen = "";

    /// <summary>Stays when another loading view is shown.</summary>
    public bool AlwaysShow { get; set; }

    /// <summary>Whether it was shown to block input.</summary>
    internal bool BlocksInput { get; set; }

    /// <summary>How many <see cref="LoadingHold"/>s keep it up.</summary>
    internal int HoldCount { get; set; }

    public void SetAlwaysShow(bool alwaysShow) => AlwaysShow = alwaysShow;

    public void ToggleInputBlock(bool on)
    {
        if (InputBlocker.Live() is { } blocker)
            blocker.HitTarget = on;
    }

    /// <summary>Shows a tip to read meanwhile, if the game data has any.</summary>
    public void SetTooltip()
    {
        if (_TooltipText.Live() is not { } label)
            return;
        var tip = PickTip();
        if (tip != null)
            label.Text = LocalizeText(tip.Id);
        label.Object.Active = tip != null;
    }

    private TooltipData? PickTip()
    {
        if (ServiceLocator.Get<IGamedataProvider>()?.Gamedata is not { } gamedata
            || !gamedata.Constants.GetBoolConstant(SHOW_TIPS, false)
            || gamedata.TooltipData.Items is not { Count: > 0 } tips)
            return null;
        return tips[Random.Shared.Next(tips.Count)];
    }
}
