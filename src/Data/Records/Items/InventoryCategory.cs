/*
 * Groups inventory items; the item table's category text is parsed into these names.
 */
namespace Brask.Client.Model;

public enum InventoryCategory
{
    NONE = 0,
    CURRENCY = 1,
    MATERIAL = 2,
    SOULSTONE = 3,
    SCROLL = 4,
    TALISMAN = 5,
}
