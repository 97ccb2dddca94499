using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the result of a siege season that has ended since the player last looked for an opponent.</summary>
public static class SiegeSeasonEndWindowManager
{
    private static GiftsNewsManager Gifts => ServiceLocator.Require<GiftsNewsManager>();

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    private static UserStat PlayerStat => ServiceLocator.Require<IUserStatProvider>().UserStat!;

    private static string LastSeason => Prefs.GetText(Const.SIEGE_SEASON_KEY);

    /// <returns>False for a player who has never looked for an opponent.</returns>
    public static bool HasSeasonEnded(string? siegeId) => !string.IsNullOrEmpty(siegeId) && LastSeason != "" && LastSeason != siegeId;

    /// <summary>From now on the player belongs to the current season.</summary>
    public static void StoreSeason()
    {
        Prefs.SetText(Const.SIEGE_SEASON_KEY, PlayerStat.SiegeSeason);
        Prefs.Save();
    }

    /// <summary>Ends when the player has closed the result. One that can't be loaded is shown at the next login.</summary>
    public static IEnumerator<Wait> DisplaySiegeSeasonEndScreen()
    {
        string season = LastSeason;
        ResponseError? error = null;
        // Between two popups of the login, the valley would stand there without a single button.
        using (WindowsManager.HoldLoading(LoadingViewType.UI))
        {
            bool isWaiting = true;
            Sieges.GetLeaderBoards((failure, _, _) => (error, isWaiting) = (failure, false));
            yield return Wait.Until(() => !isWaiting);
            if (error == null)
            {
                isWaiting = true;
                Gifts.GetGiftsAndNews((failure, _) => (error, isWaiting) = (failure, false));
                yield return Wait.Until(() => !isWaiting);
            }
        }
        if (error != null)
            yield break;

        var window = OpenResult(season) ?? OpenDidNotParticipateScreen();
        if (window != null)
            StoreSeason();
        yield return Wait.Until(() => window.Live() == null);
    }

    private static WindowController? OpenDidNotParticipateScreen() =>
        WindowsManager.Open<WindowController>(Const.SIEGE_SEASON_END_NO_PARTICIPATION_SCREEN_PREFAB, UILayer.POPUP);

    /// <returns>Null for a season in which the player has not fought.</returns>
    private static WindowController? OpenResult(string season)
    {
        // The letter may be gone. After a long absence the board is a later season's, and the letter tells the rank.
        var letter = Gifts.MailGifts.Find(gift => gift.Payload?.Season == season);
        var (rank, influence) = Sieges.PreviousId != season ? (letter?.Payload?.UserRank ?? 0, PlayerStat.Influences)
            : Sieges.PreviousUserEntry is { } entry ? (entry.Rank, entry.Score)
            : default;
        if (rank < 1)
            return null;

        var league = ServiceLocator.Require<IGamedataProvider>().Gamedata?.CastleSiegeRankings.GetLeagueForScores(influence, rank);
        var window = WindowsManager.Open<SiegeSeasonEndWindowController>(Const.SIEGE_SEASON_END_SCREEN_PREFAB, UILayer.POPUP);
        window?.Init(new()
        {
            Ranking = rank,
            League = league?.Name ?? "",
            IconPath = Const.SIEGE_LEAGUE_ICONS_DIR + league?.Icon,
            Rewards = letter != null ? [.. letter.Items] : [.. Consumables.GamedataToConsumables(league?.SeasonRewards, null, null).OfType<IConsumable>()],
            IsLetterWaiting = letter != null,
        });
        return window;
    }
}
