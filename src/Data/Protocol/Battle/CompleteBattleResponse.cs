/*
 * Joins the results that all kinds of battle share with a payload typed by kind; callers that need
 * only the shared part can use the interface.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class CompleteBattleResponse<T> : ICompleteBattleResponse where T : CompleteBattleResponsePayload
{
    public int BattleResult { get; set; }
    public List<ProductDrop> Rewards { get; set; } = [];
    public List<UserMercenary> Party { get; set; } = [];
    public T? Payload { get; set; }
}
