/*
 * Fills the labels for a tower floor's times. Init sets all of them, and each setter can also be
 * called alone, such as SetCurrentTimeText for a running clock. Times that are not known reach
 * Format as null and appear as dashes.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The times of a tower floor: the record, the player's best and the running battle's.</summary>
public sealed class CombatHudPODTimeWidget : UIComponentBase
{
    [Stored] private Label? _FloorTitle = null;
    [Stored] private Label? _WorldRecordTimeText = null;
    [Stored] private Label? _PlayerBestTimeText = null;
    [Stored] private Label? _PlayerCurrentTime = null;

    private static PODManager? Tower => ServiceLocator.Get<PODManager>();

    public void Init(string levelId, int totalSeconds)
    {
        SetFloorTitle(levelId);
        SetUserTimeText(levelId);
        SetWorldRecordTimeText(levelId);
        SetCurrentTimeText(totalSeconds);
    }

    public void SetFloorTitle(string levelId)
    {
        // An unknown level leaves the title as it was.
        if (Gamedata.ChapterLevels.FindByPK(levelId) is { } level)
            _FloorTitle?.Text = LocalizeText(level.GetLocalizedName(), level.Level);
    }

    /// <summary>
    /// A level missing from the map yields 0, which is turned into null so that it doesn't pass for
    /// a best time of zero.
    /// </summary>
    public void SetUserTimeText(string levelId) =>
        _PlayerBestTimeText?.Text = Format(Tower?.GetUserPOD()?.BattleTimeMap.GetValueOrDefault(levelId) is > 0 and var best ? best : null);

    public void SetWorldRecordTimeText(string levelId) =>
        _WorldRecordTimeText?.Text = Format(Tower?.ActivePodStat?.TimeScoreMap.GetValueOrDefault(levelId)?.TimeSpent);

    public void SetCurrentTimeText(int totalSeconds) => _PlayerCurrentTime?.Text = Format(totalSeconds);

    /// <summary>
    /// Fractions of a second are cut off before the split: 125.9 becomes 125, so 2 minutes and 5
    /// seconds.
    /// </summary>
    private string Format(double? seconds) => seconds is { } time ? LocalizeText("ID_POD_TIME_FORMAT_TEXT", (int)time / 60, (int)time % 60) : "--";
}
