/*
 * Holds a list of contest records, empty rather than null by default.
 */
namespace Brask.Client.Model;

public sealed class UserQuestEvents
{
    public List<UserQuestEvent> Events { get; set; } = [];
}
