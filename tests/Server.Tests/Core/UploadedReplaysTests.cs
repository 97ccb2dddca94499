/*
 * Saves replays by request and checks which of them the player gets back, once when their number
 * and once when their total length exceeds the limit. In both cases the newest win and are listed
 * from old to new.
 */
using Brask.Client.Model;

namespace Brask.Server.Tests;

public class UploadedReplaysTests : ServerTest
{
    [Fact]
    public async Task The_newest_are_kept_beside_those_of_an_older_saved_game()
    {
        var client = await SignInAsync();
        // Writes straight to the player's stored state, in the shape of the older game. Nineteen
        // old and two new ones make 21, one more than is kept, so "old 0" is dropped.
        WithPlayer(client, player => player.State<UploadedReplays>().AddRange(
            Enumerable.Range(0, 19).Select(number => new Upload(player.Call.NowSeconds, new() { ID = player.Call.NewId(), data = $"old {number}" }))));

        foreach (string data in (string[])["new 1", "new 2"])
            Assert.Null((await client.RequestAsync("/user-replay/save", new { replay = new Replay { data = data } })).Error);

        var replays = (await client.RequestAsync("/user-replay/get-time", new { startTime = "0", endTime = $"{int.MaxValue}" })).Result<Replays>();
        Assert.Equal([.. Enumerable.Range(1, 18).Select(number => $"old {number}"), "new 1", "new 2"], replays.ReplayList.Select(replay => replay.data));
    }

    [Fact]
    public async Task Of_the_longest_only_as_many_are_listed_as_fit_into_an_answer()
    {
        var client = await SignInAsync();
        for (int i = 0; i < 4; i++)
            Assert.Null((await client.RequestAsync("/user-replay/save", new { replay = new Replay { filename = $"{i}", data = new('x', 800_000) } })).Error);

        var replays = (await client.RequestAsync("/user-replay/get-time", new { startTime = "0", endTime = $"{int.MaxValue}" })).Result<Replays>();
        // Two replays of 800,000 characters fit into an answer, a third would bring it to 2.4
        // million.
        Assert.Equal(["2", "3"], replays.ReplayList.Select(replay => replay.filename));
    }

    // Stored documents are named after their class.
    private sealed record Upload(double Time, Replay Replay);

    private sealed class UploadedReplays : List<Upload>;
}
