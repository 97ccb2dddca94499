namespace Brask.Sarvik.UI;

/// <summary>The list of summons.</summary>
public class GachaListController : SarvikWindowController;
