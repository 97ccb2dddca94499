namespace Brask.Sarvik.UI;

/// <summary>A hero's card.</summary>
public class UICharacterCardView : UIComponentBase;
