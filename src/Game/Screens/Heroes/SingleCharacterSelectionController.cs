namespace Brask.Sarvik.UI;

/// <summary>Picks one hero from a list.</summary>
public class SingleCharacterSelectionController : SarvikWindowController;
