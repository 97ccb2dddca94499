using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>How the player stands in a season.</summary>
public sealed class ColiseumStatsWidget : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>0: not ranked; -1: not high enough to be ranked.</summary>
        public int LeaderboardRank;
        public int Points;
        public int Streak;

        /// <summary>A Unix timestamp in seconds; 0 leaves the countdown as it is.</summary>
        public double EndTime;
        public Action? OnTimeExpire;
    }

    [Stored] private TimerWidgetController? _TimerWidget = null;
    [Stored] private Label? _PointsText = null;
    [Stored] private Label? _StreakText = null;
    [Stored] private Label? _MultiplierText = null;
    [Stored] private Label? _LeaderboardRankText = null;
    [Stored] private SceneObject? _RankObject = null;
    [Stored] private SceneObject? _NotRankedObject = null;
    [Stored] private ClipPlayer? _PointsAnim = null;
    [Stored] private ClipPlayer? _StreakAnim = null;
    [Stored] private ClipPlayer? _MultAnim = null;

    /// <summary>Asks the server for the player's rank and shows how he stands. A failure leaves the widget as it is.</summary>
    /// <param name="onShown">Called once all is shown.</param>
    public void Load(Coliseum coliseum, Action? onTimeExpire, Action? onShown = null)
    {
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        coliseums.GetLeaderboard(coliseum.Id, (error, board) =>
        {
            if (error != null || board?.UserEntry is not { } entry || Destroyed)
                return;
            var progress = coliseums.UserColiseum.GetUserColiseumProgress(coliseum.Id);
            Init(new()
            {
                Points = progress?.Points ?? 0,
                Streak = progress?.Streak ?? 0,
                EndTime = coliseum.End,
                LeaderboardRank = entry.Rank,
                OnTimeExpire = onTimeExpire,
            });
            onShown?.Invoke();
        });
    }

    /// <summary>What a win's points are multiplied by after so many wins in a row.</summary>
    public static string FormatMultiplier(GamedataWrapper tables, int streak) =>
        "×" + (tables.ColiseumStreakModifier.GetStreakModifier(streak)?.PointMultiplier ?? 1).ToString(CultureInfo.CurrentCulture);

    public void Init(Config config)
    {
        _PointsText.SafeSetText(GameCurrency.FormatCurrencyValue(config.Points));
        _StreakText.SafeSetText($"{config.Streak}");
        _MultiplierText.SafeSetText(FormatMultiplier(Gamedata, config.Streak));
        if (config.EndTime > 0)
            _TimerWidget?.Init(config.EndTime, config.OnTimeExpire, LocalizeText("ID_COLISEUM_INFO_TIME_TEXT_FORMAT"));
        _LeaderboardRankText.SafeSetText(config.LeaderboardRank < 1
            ? LocalizeText("ID_UNRANKED_TEXT")
            : RecordContext.Current.LocalizeOrdinal(config.LeaderboardRank));
        _RankObject.SafeSetActive(config.LeaderboardRank != -1);
        _NotRankedObject.SafeSetActive(config.LeaderboardRank == -1);
    }

    /// <summary>Points, streak and multiplier swell one after the other.</summary>
    public void Animate() => Run(PlayAnimations());

    public void RemoveTimerCallback() => _TimerWidget?.RemoveTimerCallbacks();

    private IEnumerator<Wait> PlayAnimations()
    {
        foreach (var player in new[] { _PointsAnim, _StreakAnim, _MultAnim }.OfType<ClipPlayer>())
        {
            player.Play();
            while (player.IsPlaying())
                yield return Wait.Frame;
        }
    }
}
