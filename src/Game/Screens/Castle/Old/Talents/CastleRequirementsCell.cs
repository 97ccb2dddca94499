namespace Brask.Sarvik.UI;

/// <summary>An achievement that something in the castle asks for.</summary>
public sealed class CastleRequirementsCell : ScrollViewCell;
