/*
 * Names the kinds of red dot that INotificationsManager stores, counts and clears. The numbers
 * follow no grouping: CASTLE_TALENTS_ATK is 21, while the other CASTLE_TALENTS values run from 7
 * to 10.
 */
namespace Brask.Events;

/// <summary>What a red dot is for.</summary>
public enum NotificationType
{
    NONE = 0,
    GACHA = 1,
    MAIL = 2,
    STORE = 3,
    GUILDS = 4,
    CHAT = 5,
    NEWS = 6,
    CASTLE_TALENTS = 7,
    CASTLE_TALENTS_DEF = 8,
    CASTLE_TALENTS_PAS = 9,
    CASTLE_TALENTS_LED = 10,
    CASTLE_SLOTS = 11,
    SIEGE = 12,
    DAILY_ACH = 13,
    WEEKLY_ACH = 14,
    LIFETIME_ACH = 15,
    DAILY_REWARDS = 16,
    DAILY_DUNGEON = 17,
    COLISEUM = 18,
    PIT_OF_DESPAIR = 19,
    QUEST = 20,
    CASTLE_TALENTS_ATK = 21,
}
