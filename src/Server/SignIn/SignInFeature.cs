namespace Brask.Server;

/// <summary>The ways to sign in. The game itself takes only the publisher's.</summary>
public sealed class SignInFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.AddOpen("/user/login/zorvex", SignInWithPublisher);
        routes.AddOpen("/user/login/token", SignInWithSessionToken);
        routes.AddOpen("/user/guest", CreateGuest);
        routes.AddOpen("/user/login/guest", SignInAsGuest);
        routes.AddOpen("/user/splash", (ServerCall _) => "");

        // Only these providers could check their proofs, and this server talks to nobody.
        foreach (string provider in (string[])["facebook", "gamecenter", "play"])
            routes.AddOpen($"/user/login/{provider}", RefuseProvider);
    }

    private static UserLoginResponse SignInWithPublisher(ServerCall call, [Body] User? device)
    {
        string accountId = call.Tokens.FindSubject(TokenPurpose.PublisherAuthn, call.Header("authntoken")) ?? throw Sessions.RefuseSignIn();
        var player = PublisherLinks.FindPlayer(call, accountId) ?? PublisherLinks.CreatePlayer(call, accountId, call.NewPlayers);
        return Sessions.Begin(call, player, device);
    }

    private static UserLoginResponse SignInWithSessionToken(ServerCall call, [Body] User? device)
    {
        var player = call.FindPlayer(call.Tokens.FindSubject(TokenPurpose.Session, call.Header(Sessions.TokenHeader)));
        return Sessions.Begin(call, player ?? throw Sessions.RefuseSignIn(), device);
    }

    private static GuestTokenResponse CreateGuest(ServerCall call)
    {
        call.AdmitNewPlayer();
        return new() { token = call.Tokens.Issue(TokenPurpose.Guest, PlayerFactory.Create(call, call.NewPlayers).Id) };
    }

    // At 404 the client drops its guest token and starts over by itself, so that refusal is not fatal.
    private static UserLoginResponse SignInAsGuest(ServerCall call, [Body] User? device)
    {
        var player = call.FindPlayer(call.Tokens.FindSubject(TokenPurpose.Guest, call.Header("brask-guest-token")));
        return Sessions.Begin(call, player ?? throw new Refusal("ID_USER_NOT_FOUND", Refusal.NotFoundCode), device);
    }

    private static void RefuseProvider(ServerCall call) => throw Sessions.RefuseSignIn();
}
