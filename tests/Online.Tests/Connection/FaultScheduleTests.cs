using System.Globalization;
using Brask.Client;
using Brask.Server;
using Engine;

namespace Brask.Tests.Online;

/// <summary>Plays seeded schedules of network faults. Set SARVIK_FAULT_SCHEDULES for a longer run.</summary>
public sealed class FaultScheduleTests() : OnlineTest(() => new() { DataFolder = Path.Combine(Device.Current.DataFolder, "server") })
{
    private const string Earn = "/test/earn";
    private const int RequestsPerSchedule = 6;

    private readonly List<TaskCompletionSource> delays = [];
    private int currentSeed;

    [Fact]
    public void Under_any_faults_every_change_is_made_at_most_once_and_every_caller_is_answered_once()
    {
        int count = int.TryParse(Environment.GetEnvironmentVariable("SARVIK_FAULT_SCHEDULES"), out int wanted) ? wanted : 36;
        SignIn();
        for (int seed = 1; seed <= count; seed++)
        {
            Errors.Clear();
            Play(seed);
        }

        Assert.DoesNotContain(Stored(player => player.State<Earnings>().Values.ToList()), sum => sum.ToString(CultureInfo.InvariantCulture).Any(times => times > '1'));
    }

    // Each request earns its own decimal digit, so the balance tells how often each was carried out.
    private static int Amount(int request) => (int)Math.Pow(10, request);

    private void Play(int seed)
    {
        currentSeed = seed;
        var random = new Random(seed);
        var faults = new Queue<Fault?>(Enumerable.Range(0, random.Next(4, 24)).Select(_ => DrawFault(random)));
        int restartAt = random.Next(RequestsPerSchedule * 3);
        var outcomes = Enumerable.Range(0, RequestsPerSchedule).Select(_ => new List<ResponseError?>()).ToArray();
        Stored(player => player.Stat.FreeSoftCurrency = player.Stat.PaidSoftCurrency = 0);
        Arm(faults);

        for (int i = 0; i < RequestsPerSchedule; i++)
        {
            Send(Amount(i), overHttp: random.Next(4) == 0, outcomes[i]);
            RunFor(random.Next(4), random);
            if (i == restartAt)
                RestartServer(faults);
        }
        while (outcomes.Any(outcome => outcome.Count == 0))
            RunFor(1, random);
        Calm();

        Check(seed, outcomes);
    }

    private Fault? DrawFault(Random random) => random.Next(7) switch
    {
        0 => Fault.Cut,
        1 => Fault.Swallow,
        2 => Fault.Double,
        3 => Delay(),
        _ => null,
    };

    private Fault Delay()
    {
        delays.Add(new());
        return Fault.DelayUntil(delays[^1].Task);
    }

    private void Arm(Queue<Fault?> faults)
    {
        Server.Routes.Replace(Earn, void (PlayerCall call, int amount, int seed) =>
        {
            var earnings = call.Player.State<Earnings>();
            earnings[seed] = earnings.GetValueOrDefault(seed) + amount;

            // A busy server may get round to a request only when its caller has given up and the next schedule counts anew.
            if (seed == currentSeed)
                call.Player.Grant(ItemKeys.Soft, amount);
        });
        Server.Faults.Rule = (path, _) =>
        {
            lock (faults)
                return path == Earn && faults.TryDequeue(out var fault) ? fault : null;
        };
    }

    private void Send(int amount, bool overHttp, List<ResponseError?> outcome)
    {
        var request = Connection.Client!.At(Earn).Body(new { amount, seed = currentSeed }).Background();
        (overHttp ? request.ForceHTTP() : request).Post<BaseResponseWrapper>((error, _) => outcome.Add(error));
    }

    // Time races here. On a busy machine healthy requests time out too, which is only one more fault.
    private void RunFor(int frames, Random random)
    {
        for (int i = 0; i < frames; i++)
        {
            bool isHandshakeOrHeartbeat = Connection.Client!.Socket!.IsConnecting || Connection.Client.GetActiveRequestCount() > 0;
            Frame(seconds: isHandshakeOrHeartbeat ? 0.05 : 4);
            Thread.Sleep(1);
            if (delays.Count > 0 && random.Next(12) == 0)
                delays[random.Next(delays.Count)].TrySetResult();
        }
    }

    private void RestartServer(Queue<Fault?> faults)
    {
        Session.RestartServer();
        Arm(faults);
        Frame(seconds: 1);
    }

    private void Calm()
    {
        Server.Faults.Rule = null;
        delays.ForEach(delay => delay.TrySetResult());
        delays.Clear();
        UntilIdle();

        // Cuts can hit all attempts of a heartbeat. The player then confirms the alert, and the game restarts.
        if (ClientErrorManager.FatalErrorActive)
        {
            ClientErrorManager.OnConfirmQuit();
            SignIn();
        }
    }

    private void Check(int seed, List<ResponseError?>[] outcomes)
    {
        int Balance() => Stored(player => player.Stat.SoftCurrency);

        // A change whose answers were all lost reaches the client with the next heartbeat; any other is there already.
        if (outcomes.Any(outcome => outcome[0] != null))
            Until(() => Call<ResponseWrapper<BaseResponseWrapper>>(Connection.HeartbeatCall) != null && Stat.SoftCurrency == Balance());
        Assert.True(Stat.SoftCurrency == Balance(), $"Seed {seed}: the client holds {Stat.SoftCurrency}, the database {Balance()}.");

        for (int i = 0; i < RequestsPerSchedule; i++)
        {
            int times = Balance() / Amount(i) % 10;
            bool isSound = outcomes[i] is [var error] && (times == 1 || (times == 0 && error != null));
            Assert.True(isSound, $"Seed {seed}: request {i} was carried out {times} times and answered [{string.Join(", ", outcomes[i])}].");
        }
    }

    /// <summary>What was earned in each schedule.</summary>
    private sealed class Earnings : Dictionary<int, int>;
}
