namespace Brask.Client.Model;

/// <summary>
/// An energy that comes back point by point. The server only tells when all of it is back; the points until then follow
/// from the time between two of them.
/// </summary>
/// <param name="_recover">Seconds since 1970-01-01 UTC.</param>
/// <param name="_extra">Points beyond those that come back.</param>
/// <param name="_recoverConst">The constant that holds the minutes between two points.</param>
public readonly struct EnergyInfo(double _recover, int _max, int _extra, string _recoverConst = "energy_recover_minutes")
{
    /// <summary>Seconds until all of it is back; below 0 afterwards.</summary>
    public double TimeLeft => _recover - RecordContext.Current.Now;

    /// <summary>Between two points.</summary>
    public double RecoverSeconds => 60 * (RecordContext.Current.Gamedata?.Constants.GetEnergyRecoverMinutes(_recoverConst) ?? 0);

    public int FreeEnergyAvailable
    {
        get
        {
            if (TimeLeft <= 0)
                return _max;
            // Clocks differ a little, and whoever just spent everything must not fall below 0.
            return RecoverSeconds > 0 ? Math.Max(0, (int)MathF.Floor((float)(_max - TimeLeft / RecoverSeconds))) : 0;
        }
    }

    public int EnergyLeft => FreeEnergyAvailable + _extra;

    public int MaxEnergy => _max;

    /// <summary>The points that have yet to come back.</summary>
    public int Missing => _max - FreeEnergyAvailable;

    internal (double Recover, int Max, int Extra) Values => (_recover, _max, _extra);

    private bool IsFull => EnergyLeft >= _max;

    /// <returns>When the next point comes, in seconds since 1970-01-01 UTC; now when none does.</returns>
    public double GetNextRecoverUTC() =>
        IsFull ? RecordContext.Current.Now : _recover - RecoverSeconds * (_max - FreeEnergyAvailable - 1);

    /// <returns>Seconds.</returns>
    public double GetTimeForNextEnergyPoint() => IsFull || RecoverSeconds <= 0 ? 0 : TimeLeft % RecoverSeconds;

    /// <summary>Extra points are spent first and gained last. The point that is under way keeps its progress.</summary>
    /// <param name="points">Negative to spend, at most <see cref="EnergyLeft"/>.</param>
    public EnergyInfo Add(int points)
    {
        int extra = Math.Max(0, _extra + (points > 0 ? Math.Max(0, points - Missing) : points));
        int recovered = points - (extra - _extra);
        double recover = _recover + Math.Max(0, -TimeLeft) - recovered * RecoverSeconds;
        return new(recover, _max, extra, _recoverConst);
    }

    /// <summary>Full, at a new maximum. Extra points stay.</summary>
    public EnergyInfo Refill(int max) => new(0, max, _extra, _recoverConst);
}
