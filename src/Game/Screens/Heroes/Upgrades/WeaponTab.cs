namespace Brask.Sarvik.UI;

/// <summary>A page for weapons. No tab leads to it.</summary>
public sealed class WeaponTab : CharacterInfoTabViewCell;
