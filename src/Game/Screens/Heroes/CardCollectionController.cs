namespace Brask.Sarvik.UI;

/// <summary>The roster and the codex.</summary>
public class CardCollectionController : SarvikWindowController;
