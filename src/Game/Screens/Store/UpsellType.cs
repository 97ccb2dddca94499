/*
 * Tells the upsell code which resource the player is short of.
 */
namespace Brask.Sarvik.UI;

public enum UpsellType
{
    Gem = 0,
    Corrim = 1,
    Energy = 2,
}
