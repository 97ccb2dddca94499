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
        (_minAmount, _maxAmount, _onChange, _initialized) = (min, max, onChange, true);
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

    protected override void IncreaseSelection() =>
        Step(_currentAmount + _IncrementAmount is var next && next >= _maxAmount ? _minAmount : next);

    protected override void DecreaseSelection() =>
        Step(_currentAmount - _IncrementAmount is var next && next <= _minAmount ? _maxAmount : next);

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
