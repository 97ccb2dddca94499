/*
 * Decides whether a button's feature is locked and, on a click, opens it or tells the player why
 * not. UpdateView works out two separate locks, one from the player's level and one for the castle
 * features until the tutorial releases them, and stores both. GoToFeature only reads the stored
 * results, so UpdateView has to run again whenever the feature, the level or the tutorial state
 * changes. Both the direct and the faded way end in OpenFeature.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Sarvik.UI;

/// <summary>Makes a button open a feature, or explain why the feature is still locked.</summary>
public sealed class GoToFeatureComponent : UIComponentBase
{
    public Feature Feature;
    public string? Config;

    /// <summary>Shown while the feature is locked.</summary>
    public SceneObject? LockedState;
    public Component? UnlockedStateBehaviour;

    /// <summary>Opens the castle even before the tutorial has unlocked it.</summary>
    public bool OverrideFte;
    public bool Fade;
    public bool CloseAllWindows = true;

    private FeatureUnlockData? unlock;
    private bool locked;
    private bool castleFteLocked;

    public void SetFeature(Feature feature, string? config)
    {
        Feature = feature;
        Config = config;
        // UpdateView looks the row up only while this is null, so the previous feature's
        // requirement would stay in force without the reset.
        unlock = null;
        UpdateView();
    }

    public void UpdateView()
    {
        unlock ??= GamedataProvider.Gamedata?.FeatureUnlock.FindByPK(Feature.ToString());
        int level = ServiceLocator.Get<IUserStatProvider>()?.UserStat?.Level ?? 0;
        // A feature without an unlock row counts as locked, except the daily challenge, which has
        // no level lock. With a requirement of 10, level 9 is locked and level 10 is open; missing
        // user stats count as level 0.
        locked = Feature != Feature.DailyChallengeEvent && (unlock == null || level < unlock.LevelRequirement);
        if (!OverrideFte)
            castleFteLocked = Feature is Feature.CastleManagement or Feature.CastleSiege && SettingsManager.Instance?.HasUnlockedCastleByFTE() != true;

        LockedState.SafeSetActive(locked || castleFteLocked);
        UnlockedStateBehaviour.Live()?.Enabled = !(locked && castleFteLocked);
    }

    [Handler]
    public void GoToFeature()
    {
        // The level lock is reported first if both apply.
        if (locked)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_FEATURE_LOCKED_CALLOUT", unlock?.LevelRequirement ?? 0));
        else if (castleFteLocked)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_CASTLE_FTE_LOCKED"));
        else if (Fade)
            App.Run(OpenBehindFade()); // Not on this component: the jump may destroy it before the fade-in.
        else
            OpenFeature();
    }

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.USER_STATS_UPDATED, UpdateView);
        Listen(GameEventsConstants.FTE_UNLOCK_CASTLE_EVENT, UpdateView);
        UpdateView();
    }

    private IEnumerator<Wait> OpenBehindFade()
    {
        try
        {
            yield return Wait.For(WindowsManager.FadeOutAsync());
            OpenFeature();
            yield return Wait.Frame;
        }
        finally
        {
            // Being in the finally block, this lifts the fade even if opening the feature throws.
            if (!App.Quitting)
                WindowsManager.FadeIn(null);
        }
    }

    private void OpenFeature()
    {
        if (Feature == Feature.Quests)
            ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new ButtonPressed_AnalyticEvent("EVENT_LOBBY", "SIDEBAR"));
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GO_TO_FEATURE_CLICKED);
        SarvikFeatureNavigation.GoToFeature(Feature, Config, CloseAllWindows);
    }
}
