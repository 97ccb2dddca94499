/*
 * Fills the contest cache through QuestEventsService; a fetch for one id becomes a list of one.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;

namespace Brask.Client.Service;

/// <summary>Contests by id.</summary>
public sealed class QuestEventsCacheManager() : CacheManager<QuestEvent>(ttl: 60, cacheJitter: 10)
{
    /// <summary>
    /// A reply without contests gives the handler null for both the error and the contest.
    /// </summary>
    protected override void Fetch(string key, GetHandler handler) => Fetch([key], (error, events) => handler(error, events?.FirstOrDefault()));

    protected override void Fetch(List<string> keys, GetsHandler handler) =>
        ServiceLocator.Require<QuestEventsService>().GetQuestEvents(keys, (error, reply) => handler(error, reply?.QuestEvents));
}
