/*
 * Names the potion to use and the target that it is used on.
 */
namespace Brask.Client.Service;

public sealed class UsePotionRequest
{
    public string potion_id { get; set; } = "";
    public string target_id { get; set; } = "";
}
