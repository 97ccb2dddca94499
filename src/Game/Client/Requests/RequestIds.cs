namespace Brask.Client;

/// <summary>
/// Makes request ids from the current second and a random number. The server answers a repeated id with the stored
/// answer of the first request, so an id must not repeat even after its request has finished.
/// </summary>
internal static class RequestIds
{
    private static readonly HashSet<int> drawnThisSecond = [];
    private static readonly Lock gate = new();
    private static long second;

    public static string Next()
    {
        lock (gate)
        {
            while (true)
            {
                long now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
                if (now != second)
                    drawnThisSecond.Clear();
                second = now;
                int number = Random.Shared.Next(100, 100_000);
                if (drawnThisSecond.Add(number))
                    return $"{second}-{number}";
            }
        }
    }
}
