using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The days of a calendar, side by side.</summary>
public sealed class DailyLoginMonthController : TabViewCell, SimpleScrollView.ISimpleScrollViewDelegate
{
    private const int DAYS_BEFORE_TODAY = 3;

    [Stored] private SimpleScrollView _ScrollView = null!;

    /// <summary>The day that can be claimed needs more room than the others.</summary>
    [Stored] private Vector2 _ReadyCellSize = Vector2.Zero;

    /// <summary>From one day to the next.</summary>
    [Stored] private float _DayStep = 0;

    private List<DailyLoginCellController.Config> days = [];

    public void Init(DailyLoginController.MonthConfig month, int currentDay)
    {
        days = month.DayConfigs;
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        if (days.Count > 0 && month.Status == DailyLoginController.MonthStatus.Current)
            _ScrollView.ScrollToPosition(Math.Max(0, currentDay - DAYS_BEFORE_TODAY) * _DayStep, immediate: true);
    }

    public int CellCount() => days.Count;

    public string GetCellPath(int index) => Const.LOGIN_REWARDS_MONTHLY_CALENDAR_CELL_PREFAB;

    public Vector2 GetCellSize(int index) => days[index].IsReady ? _ReadyCellSize : Vector2.Zero;

    public void SetCell(int index, ScrollViewCell cell) => ((DailyLoginCellController)cell).Init(days[index]);
}
