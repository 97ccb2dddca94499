namespace Brask;

/// <summary>Which of its clips an <see cref="AudioEvent"/> plays next.</summary>
public enum SelectMode
{
    Sequential = 0,
    Random = 1,
    RandomNoRepeat = 2,
}
