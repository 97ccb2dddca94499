using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Cycles through a range of numbers.</summary>
public sealed class ArrowNumberSelectorController : ArrowSelectorController
{
    [Stored] private int _IncrementAmount = 25;
    [Stored] private int _minAmount = 0;
    [Stored] private int _maxAmount = 250000;

    private int _currentAmount;
    private Action? _onChange;
    private bool _initialized;

    public int GetCurrentAmount() => _currentAmount;

    /// <param name="start">Clamped to the range.</param>
    /// <param name="onChange">Called after each step.</param>
    public void Init(int min, int max, int start, Action? onChange)
    {
        _minAmount = min;
        _maxAmount = max;
        _onChange = onChange;
        _initialized = true;
        SetSelection(start <= min ? min : Math.Min(start, max));
    }

    /// <summary>Any number, in bounds or not.</summary>
    public void SetSelection(int amount)
    {
        SetAmount(amount);
        UpdateLabel();
    }

    protected override void OnStart()
    {
        if (!_initialized)
            Init(_minAmount, _maxAmount, -1, null);
    }

    // Both bounds can be chosen from either side: of a single item, "next" chooses that one.
    protected override void IncreaseSelection() =>
        Step(_currentAmount >= _maxAmount ? _minAmount : Math.Min(_currentAmount + _IncrementAmount, _maxAmount));

    protected override void DecreaseSelection() =>
        Step(_currentAmount <= _minAmount ? _maxAmount : Math.Max(_currentAmount - _IncrementAmount, _minAmount));

    private void Step(int amount)
    {
        SetAmount(amount);
        if (!_AnimateOut)
            UpdateLabel();
        _onChange?.Invoke();
    }

    private void SetAmount(int amount) =>
        (_currentAmount, _currentOption) = (amount, amount.ToString(CultureInfo.InvariantCulture));
}
