/*
 * Checks products with rules of their own: a timed chest, a star chest, a daily delivery, and
 * essence, gems and potions. A test signs in its player into the shared client field, then goes
 * through Accepted, Refused and Change. Change sends a request that must succeed and returns the
 * differences of the named balances, so a price shows as a negative number and a gain as a
 * positive one.
 */
namespace Brask.Server.Tests;

public sealed class UnlistedProductsTests : ServerTest
{
    /// <summary>
    /// Each test has to set this first, since the helpers below send through it.
    /// </summary>
    private TestClient client = null!;

    [Fact]
    public async Task A_timed_chest_costs_its_price_until_its_timer_has_run_out()
    {
        client = await SignInAsync(preset: PlayerPreset.Veteran);
        var (timer, chest) = (new { recipe_id = "item_old_buckle", product_id = "tinkers_box" }, new { productId = "tinkers_box" });

        await Accepted("/products/timer/start", timer);
        // A second start is refused while the timer runs.
        await Refused("/products/timer/start", timer);
        // Opened before the time is up, the chest takes 5 "hc" on top of the buckle. It also frees
        // the timer, so the next start is accepted.
        Assert.Equal([-1, -5, 400], await Change("/products/chest/timer/buy", chest, "item_old_buckle", "hc", "sc"));

        await Accepted("/products/timer/start", timer);
        Clock.Advance(TimeSpan.FromHours(4));
        // After four hours the "hc" part is gone; the buckle is still used up and the content is
        // the same.
        Assert.Equal([-1, 0, 400], await Change("/products/chest/timer/buy", chest, "item_old_buckle", "hc", "sc"));
    }

    [Fact]
    public async Task Stars_fill_the_star_chest_once()
    {
        client = await SignInAsync();
        await Refused("/products/star-chest/claim");
        // Wins six campaign levels with three star objectives each. Before that the claim was
        // refused, and after one claim it is refused again.
        WithPlayer(client, player => player.Call.Tables.ChapterLevels.Items
            .Where(level => level is { GameMode: "campaign", StarObjectives.Count: 3 }).Take(6).ToList()
            .ForEach(level => new CampaignProgress(player).MarkWon(level)));

        Assert.Equal([1], await Change("/products/star-chest/claim", null, "item_lamp_oil"));
        await Refused("/products/star-chest/claim");
    }

    [Fact]
    public async Task A_subscription_delivers_once_a_day_while_it_runs()
    {
        client = await SignInAsync(preset: PlayerPreset.Veteran);
        var claim = new { product_id = "oil_delivery" };
        await Refused("/products/subscription/claim", claim);
        // Buying only starts the subscription: it takes 180 and delivers nothing by itself.
        Assert.Equal([-180, 0], await Change("/products/buy", new { productId = "oil_delivery" }, "hc", "item_lamp_oil"));

        // Days 0 to 6 give one delivery each, and a second claim on the same day is refused. The
        // seventh advance ends the subscription, so the claim after the loop fails.
        for (int day = 0; day < 7; day++)
        {
            Assert.Equal([1], await Change("/products/subscription/claim", claim, "item_lamp_oil"));
            await Refused("/products/subscription/claim", claim);
            Clock.Advance(TimeSpan.FromDays(1));
        }
        await Refused("/products/subscription/claim", claim);
    }

    [Fact]
    public async Task Essence_gems_and_potions_are_paid_for_and_the_video_summon_is_ready()
    {
        client = await SignInAsync(preset: PlayerPreset.Veteran);
        // The hero at the index just past the size of the main party, so one who rests if the
        // party stands first in the list.
        string resting = WithPlayer(client, player => player.Heroes[player.MainParty.Count].ID);
        var potion = new { potion_id = "item_potion_small", target_id = resting };

        Assert.Equal([-20, 10], await Change("/products/essence", new { qty = 10 }, "hc", "sd"));
        // Three gems take six of the lesser kind, two for each.
        Assert.Equal([-6, 3], await Change("/inventory/gem/craft", new { gem_id = "awaken_star", qty = 3 }, "awaken_fire", "awaken_star"));
        Assert.Equal([-1], await Change("/inventory/potion/use", potion, "item_potion_small"));
        // One potion brings the resting hero to 40, and a second one is refused.
        Assert.Equal(40, WithPlayer(client, player => new TowerRests(player).Find(resting)!.Hp));
        await Refused("/inventory/potion/use", potion);
        await Accepted("/products/video-ad/ready", new { productId = "guest_lamp" });
        await Refused("/products/video-ad/ready", new { productId = "calling_lamp" });
    }

    private async Task Accepted(string path, object? body) => Assert.Null((await client.RequestAsync(path, body)).Error);

    private async Task Refused(string path, object? body = null) => Assert.NotNull((await client.RequestAsync(path, body)).Error);

    /// <summary>Sends a request and returns by how much it changed each balance.</summary>
    private async Task<List<int>> Change(string path, object? body, params string[] keys)
    {
        // Read before the request, in the order of the keys, so that Zip subtracts like from like:
        // 100 before and 95 after gives -5.
        var before = Balances();
        await Accepted(path, body);
        return [.. Balances().Zip(before, (now, then) => now - then)];

        int[] Balances() => WithPlayer(client, player => keys.Select(player.Balance).ToArray());
    }
}
