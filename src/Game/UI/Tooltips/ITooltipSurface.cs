namespace Brask.Sarvik.UI;

/// <summary>Tooltip content that brings a surface of its own: the frame then shows none.</summary>
public interface ITooltipSurface;
