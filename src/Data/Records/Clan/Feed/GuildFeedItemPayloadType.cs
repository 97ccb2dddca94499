/*
 * Tells clan feed payloads apart; GuildFeedItemPayload.RegisterTypes maps each value to a class.
 */
namespace Brask.Client.Model;

public enum GuildFeedItemPayloadType
{
    Invalid = -1,
    AskToJoin = 3,
    AskPodHelp = 100,
    AskColiseumHelp = 101,
    AskAttackTalentHelp = 102,
}
