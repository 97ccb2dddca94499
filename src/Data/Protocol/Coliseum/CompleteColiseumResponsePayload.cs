/*
 * Adds the player's coliseum progress to the common answer for a completed battle.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class CompleteColiseumResponsePayload : CompleteBattleResponsePayload
{
    public UserColiseumProgress UserColiseum { get; set; } = new();
}
