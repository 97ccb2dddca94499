/*
 * Tests three building blocks of the managers apart from any screen: records that are merged in
 * place, a cache that hands out copies, and a refresh that is scheduled on the game's clock.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Sarvik.Managers;

namespace Brask.Tests.Online;

public sealed class ManagerPatternTests : OnlineTest
{
    [Fact]
    public void Merged_records_keep_their_identity_and_only_a_complete_answer_removes()
    {
        var heroes = new HeldRecords<UserMercenary>(hero => hero.ID);
        var held = heroes.Merge([Hero("a", 1), Hero("b", 1)]);

        // The held object itself takes over the new level, so whoever kept a reference sees level
        // 2.
        Assert.Same(held[1], heroes.Merge([Hero("b", 2), Hero("c", 1)])[0]);
        Assert.Equal((3, 2), (heroes.All.Count, held[1].Level));

        // A complete answer drops "a", which it does not list. The others keep their held order, b
        // before c, although the answer has them reversed.
        heroes.MergeComplete([Hero("c", 1), Hero("b", 3)]);
        Assert.Equal(["b", "c"], heroes.All.Select(hero => hero.ID));
        Assert.Equal((null, held[1]), (heroes.Find("a"), heroes.Find("b")));
    }

    [Fact]
    public void Cached_copies_do_not_follow_later_merges()
    {
        var (cache, hero) = (new CacheProvider<UserMercenary>(), Hero("a", 1));
        cache.UpdateCache(new() { ["a"] = hero });
        hero.Copy(Hero("a", 2));
        Assert.Equal(1, cache.GetCache()["a"].Level);
    }

    [Fact]
    public void Only_the_newest_refresh_runs_and_none_after_the_manager_has_ended()
    {
        int refreshes = 0;
        var refresh = new ScheduledRefresh("ON_TEST_REFRESH", () => refreshes++);
        void ScheduleIn(int hours) => refresh.ScheduleAt(EasyTimer.Time.GetUtcNow().AddHours(hours).ToUnixTimeSeconds());

        ScheduleIn(1);
        // Replaces the refresh due after one hour: nothing has run after two hours, and one has
        // after four.
        ScheduleIn(3);
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(0, refreshes);
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(1, refreshes);

        ScheduleIn(1);
        refresh.Dispose();
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(1, refreshes);
    }

    private static UserMercenary Hero(string id, int level) => new() { ID = id, Level = level };
}
