/*
 * Numbers the two quest periods; Quest stores one as its Type.
 */
namespace Brask.Client.Model;

public enum QuestType
{
    DAILY = 0,
    WEEKLY = 1,
}
