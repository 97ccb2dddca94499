/*
 * Names the gem to craft and the quantity, which is 0 until set.
 */
namespace Brask.Client.Service;

public sealed class CraftGemRequest
{
    public string gem_id { get; set; } = "";
    public int qty { get; set; }
}
