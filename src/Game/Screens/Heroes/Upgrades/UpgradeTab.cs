using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The base of the pages that upgrade the hero. All go the same way: request, sound, effect on the figure while the screen
/// has made way, and the summary at the moment that the effect announces.
/// </summary>
public abstract class UpgradeTab : CharacterInfoTabViewCell
{
    /// <param name="Event">The game event with which the effect asks for the summary.</param>
    /// <param name="Summary">The summary's asset path.</param>
    protected sealed record Celebration(string Sound, string Effect, string Event, string Summary)
    {
        public bool HidesTopBar { get; init; } = true;
        public bool ComparesLevels { get; init; } = true;
    }

    protected bool IsIdol => _userMercenary?.GetGameData() is { IsIdol: true };

    /// <param name="request">A manager's operation on the hero.</param>
    /// <param name="onUpgraded">The hero has its new values.</param>
    /// <param name="onEffectShown">The effect is at its height.</param>
    protected void Upgrade(
        Celebration celebration, Action<Action<ResponseError?, UserMercenary?>> request, Action? onUpgraded = null, Action? onEffectShown = null)
    {
        if (_userMercenary is not { } hero)
            return;

        var before = new UserMercenary();
        before.Copy(hero);
        CallServer(request, (UserMercenary _) =>
        {
            var block = WindowsManager.HoldLoading(LoadingViewType.INVISIBLE);
            FtueManager.DropHint();
            if (celebration.HidesTopBar)
                _parent?.SetTopBarVisible(false);
            UISounds.Play(celebration.Sound);
            onUpgraded?.Invoke();
            _parent?.FadeOutScreen();

            // The page itself may be hidden meanwhile.
            var host = _parent ?? (Component)this;
            host.Run(PlayEffect(celebration)).Then(_ =>
            {
                block.Dispose();
                if (host.Destroyed)
                    return;
                onEffectShown?.Invoke();
                _parent?.OpenLevelupSummary(celebration.Summary, before, hero, celebration.ComparesLevels);
            });
        });
    }

    /// <summary>Ends when the effect announces its height, or is over without having done so, or can't be played.</summary>
    private IEnumerator<Wait> PlayEffect(Celebration celebration)
    {
        if (_parent?.ModelWidget.CharacterModel is not { } figure)
            yield break;

        figure.GetOrAdd<FXUICharacterListener>();
        bool isAnnounced = false;
        using var listeners = new EventListeners();
        listeners.Listen(celebration.Event, () => isAnnounced = true);
        if (FXManager.Instance.LoadFX(celebration.Effect, figure, useFXCache: true) is not { } effect)
            yield break;
        effect.Play(figure);
        yield return Wait.Until(() => isAnnounced || effect.Destroyed);
    }
}
