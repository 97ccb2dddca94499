using Brask.ChatClient;

namespace Brask.Server.Tests;

public sealed class MadeUpWordsTests : ServerTest
{
    [Fact]
    public void On_a_German_machine_everything_that_made_up_players_say_and_name_is_German()
    {
        Options = Options with { Language = "de" };
        Server.Run(call =>
        {
            var words = call.Content.ReadWords("de");
            var shown = call.MadeUpPlayers().SelectMany(player => (string[])[player.MadeUp!.Line, player.MadeUp.Castle, player.Castle.CastleName])
                .Concat(Clan.All(call).SelectMany(clan => (string[])[clan.Guild.Name, clan.Guild.Message]))
                .Concat(ChatRoom.Numbered(call, 1).History.Select(message => message.Payload).OfType<TextPayload>().Select(text => text.Message));

            Assert.Empty(shown.Except(words.Values));
            return true;
        });
    }
}
