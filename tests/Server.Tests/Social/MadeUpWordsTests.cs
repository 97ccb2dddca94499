/*
 * Checks that names, notices and chat lines of made-up people reach a reader in the language he
 * signed in with, while players' own texts stay as written. The tests sign in clients with
 * different languages on one server and compare what they get for the same clan, person or talk.
 * Searches and the check for taken names have to work on the translated words too.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;

namespace Brask.Server.Tests;

public sealed class MadeUpWordsTests : ServerTest
{
    /// <summary>
    /// The last row asks for a language that is no plain code but a path, and must get the English
    /// words.
    /// </summary>
    [Theory]
    [InlineData("en", "Aunt Thunder", "Closed on Mondays", "It is always Monday somewhere.")]
    [InlineData("de", "Tante Donner", "Montags zu", "Irgendwo ist immer Montag.")]
    [InlineData("../fr", "Aunt Thunder", "Closed on Mondays", "It is always Monday somewhere.")]
    public async Task Everybody_reads_made_up_people_in_his_own_language_and_finds_them_by_it(string language, string player, string clan, string notice)
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran, language: language);

        var guild = Assert.Single((await client.RequestAsync("/guild/SearchGuild", new SearchGuildQuery { Name = clan })).Result<SearchGuildResponse>().Guilds);
        Assert.Equal((clan, notice), (guild.Name, guild.Message));
        var found = Assert.Single((await client.RequestAsync("/user/search", new SearchUserQuery { NickName = player, AlreadyInGuild = true })).Result<SearchUserResponse>().Users);
        Assert.Equal(player, User.GetDisplayName(found.Nickname));
    }

    [Fact]
    public async Task Friends_in_one_chat_read_the_same_talk_each_in_his_own_language()
    {
        // Both read at the same time from one server. WhenAll keeps the order of its arguments, so
        // the English talk is at 0 and the German one at 1.
        var talks = await Task.WhenAll(ReadTalkAsync("en"), ReadTalkAsync("de"));
        var german = Server.Run(call => call.Content.ReadWords("de"));
        Assert.NotEmpty(talks[0]);
        // The German words are looked up by the English line, so a line without a translation
        // throws here.
        Assert.Equal(talks[0].Select(line => german[line]), talks[1]);
    }

    [Fact]
    public async Task A_clan_is_not_founded_under_a_name_that_another_has_in_any_language()
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        // The veteran starts in a clan and has to leave it before he can found one.
        await client.RequestAsync("/guild/LeaveGuild");
        foreach (string name in (string[])["Montags zu", "closed on mondays"])
            Assert.Equal("ID_ERROR_GUILD_NAME_TAKEN", (await client.RequestAsync("/guild/CreateGuild", new Guild { Name = name, Tag = "NEW" })).Error?.message);
    }

    [Fact]
    public async Task A_new_banner_leaves_a_made_up_clans_notice_to_each_reader_in_his_language()
    {
        var deputy = await SignInAsync("deputy", PlayerPreset.Veteran, "en");
        var guild = await FindAsync(deputy, "The Wooden Spoons");
        // The whole clan is sent back with the English name and notice in it, as the deputy read
        // them. Only the banner may be taken as changed, or the German reader would get the
        // English notice.
        guild.Icon = "guild_icon_axe";
        Assert.Null((await deputy.RequestAsync("/guild/UpdateGuild", guild)).Error);

        var found = await FindAsync(await SignInAsync("reader", language: "de"), "Die Holzlöffel");
        Assert.Equal(("guild_icon_axe", "Bekannt für die Suppe, nicht für die Wettbewerbe. Frag nett."), (found.Icon, found.Message));

        static async Task<Guild> FindAsync(TestClient client, string name) =>
            Assert.Single((await client.RequestAsync("/guild/SearchGuild", new SearchGuildQuery { Name = name })).Result<SearchGuildResponse>().Guilds);
    }

    [Fact]
    public async Task What_a_player_writes_is_never_translated()
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran, language: "de");
        await client.RequestAsync("/guild/LeaveGuild");
        // The notice equals a made-up clan's name, which a German reader would see as "Montags
        // zu". It stands between two private-use characters that Trim does not remove, so the
        // server itself must have dropped them or made them blanks.
        var guild = new Guild { Name = "Plain words", Tag = "NEW", Message = "\uE000Closed on Mondays\uE001" };
        var founded = (await client.RequestAsync("/guild/CreateGuild", guild)).Result<CreateGuildResponse>().Guild!;
        Assert.Equal("Closed on Mondays", founded.Message.Trim());
    }

    /// <summary>
    /// The language doubles as the account name, which keeps the two readers apart. The talk
    /// arrives as events after the channel is joined, and "$..message" finds the texts at any
    /// depth.
    /// </summary>
    private async Task<List<string>> ReadTalkAsync(string language)
    {
        var client = await SignInAsync(language, language: language);
        await client.JoinAsync("/chat");
        var token = new { (await client.RequestAsync("/chat/MessagingToken")).Result<MessagingTokenResponse>().Token };
        await client.EmitAsync("/chat", "POST/user/AuthUser", token);
        await client.EmitAsync("/chat", "POST/user/JoinRandomGlobalChannel", new { });
        return [.. (await client.TakeEventsAsync()).SelectMany(frame => frame.Data!.SelectTokens("$..message")).Select(text => (string)text!)];
    }
}
