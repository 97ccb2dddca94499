using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a tooltip shows.</summary>
public interface ITooltipObject
{
    /// <param name="loadCompleted">To be called when all is filled in and has its final size.</param>
    void InitTooltipObject(object? config, Action loadCompleted);

    /// <returns>An offset from the tooltip's position.</returns>
    Vector2 GetOffsetVector();

    /// <returns>The rectangle that gives the tooltip its size.</returns>
    UIRect GetTooltipRectTransform();

    /// <summary>Called once the tooltip is positioned and visible.</summary>
    void PositionTooltipAfterLoad()
    {
    }
}
