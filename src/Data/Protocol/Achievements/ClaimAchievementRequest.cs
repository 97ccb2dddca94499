/*
 * Holds a list of ids that starts empty rather than null.
 */
namespace Brask.Client;

public sealed class ClaimAchievementRequest
{
    public List<string> a_ids { get; set; } = [];
}
