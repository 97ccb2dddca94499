namespace Brask.Server;

/// <summary>What made-up players do in a clan. It follows from the clock, so it is caught up with after a restart.</summary>
internal static class MadeUpMembers
{
    private const int OpenRequests = 3;

    /// <summary>From a request to its answer, and from one help to the next.</summary>
    private static readonly TimeSpan reactionTime = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan applicantDelay = TimeSpan.FromMinutes(1);

    /// <summary>Lets the clan's made-up members act if it is time. The call is cheap otherwise.</summary>
    public static void ActIfDue(ServerCall call, string clanId)
    {
        if (call.Store.Find<NextClanAction>(clanId)?.Time <= call.Now && Clan.Find(call, clanId) is { } clan)
            Act(clan);
    }

    /// <summary>Does all that is due, also removes expired requests, and plans the next turn.</summary>
    public static void Act(Clan clan)
    {
        var (call, id) = (clan.Call, clan.Id);
        clan.RemoveFromFeed(item => item.ExpiresAt <= call.Now);
        while (FindNextAction(clan) is { } action && action.Time <= call.Now)
            action.Run();
        if (clan.Members.Exists(member => !member.IsMadeUp))
            AskForHelp(clan);

        var nextAction = FindNextAction(clan)?.Time;
        var next = clan.Feed.Select(item => item.ExpiresAt).Append(nextAction ?? DateTime.MaxValue).Min();
        call.Store.Put(id, new NextClanAction(next));
        if (nextAction is { } time)
            call.Schedule(time - call.Now, later => ActIfDue(later, id));
    }

    /// <summary>A player who founds a clan alone gets an applicant a little later.</summary>
    public static void SendApplicantLater(Clan founded) => founded.Call.Schedule(applicantDelay, later =>
    {
        // The founder may have closed it meanwhile.
        if (Clan.Find(later, founded.Id) is { } clan)
            SendApplicant(clan);
    });

    /// <summary>Sends a made-up player without a clan, if one meets the requirements.</summary>
    public static void SendApplicant(Clan clan)
    {
        var guild = clan.Guild;
        if (clan.Call.MadeUpPlayers().Find(player => player.Stat is { GuildId: "" } stat && stat.Level >= guild.MinCastleLevel && stat.Influences >= guild.MinInfluence) is not { } applicant)
            return;
        if (guild.GuildType == GuildTypes.OPEN)
            clan.Admit(applicant);
        else
            clan.Apply(applicant, MadeUpWords.Mark(applicant.MadeUp!.Line));
        Act(clan);
    }

    /// <summary>Made-up players answer only real ones, so that their own requests stay open for those.</summary>
    private static PlannedAction? FindNextAction(Clan clan)
    {
        var members = clan.Members.FindAll(member => member.IsMadeUp);
        return clan.Feed.Where(item => !clan.Call.GetPlayer(item.From).IsMadeUp).Select(Plan).OfType<PlannedAction>().MinBy(action => action.Time);

        PlannedAction? Plan(GuildFeedItem item) => item.Payload switch
        {
            AskToJoinPayload when members.Find(member => member.Id == clan.Guild.Leader) is { } leader && clan.Guild.TotalUsers < clan.MaxMembers =>
                new(item.Timestamp + reactionTime, () => clan.Admit(clan.Call.GetPlayer(item.From), approver: leader)),
            HelpPayload help when members.Find(member => ClanHelp.IsOpenTo(member.Id, help)) is { } helper =>
                new(item.Timestamp + reactionTime * (help.GetHelpCount() + 1), () => ClanHelp.Give(clan, helper, item)),
            _ => null,
        };
    }

    private static void AskForHelp(Clan clan)
    {
        var call = clan.Call;
        Player[] askers = [.. clan.Members.Where(member => member.IsMadeUp && member.HasFeature("PitOfDespair"))];
        call.Random.Shuffle(askers);
        var asking = askers.ToLookup(member => clan.Feed.Exists(item => item.From == member.Id));
        foreach (var (index, asker) in asking[false].Index().Take(OpenRequests - asking[true].Count()))
            ClanHelp.Post(clan, asker, ChooseRequest(asker, index));
    }

    /// <summary>Each asks for something else, if his level has opened it.</summary>
    private static HelpPayload ChooseRequest(Player asker, int index)
    {
        var hero = asker.Call.Random.Pick(asker.MainParty);
        return index switch
        {
            1 when asker.HasFeature("Coliseum") => ClanFeedFeature.ForHero<AskColiseumHelpPayload>(hero),
            2 when asker.HasFeature("CastleSiege") => new AskAttackTalentHelpPayload { TalentId = asker.Call.Random.Pick(asker.Call.Tables.AttackTalents.Items).ID },
            _ => ClanFeedFeature.ForHero<AskPodHelpPayload>(hero),
        };
    }

    private sealed record PlannedAction(DateTime Time, Action Run);

    private sealed record NextClanAction(DateTime Time);
}
