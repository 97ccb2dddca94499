namespace Brask.Client.Model;

/// <summary>
/// Energy that regenerates point by point. The server sends only the time at which it will be full; the current amount is
/// derived from the regeneration interval.
/// </summary>
/// <param name="_recover">A Unix timestamp in seconds.</param>
/// <param name="_extra">Points above the regenerating max.</param>
/// <param name="_recoverConst">The constant that holds the minutes between two points.</param>
public readonly struct EnergyInfo(double _recover, int _max, int _extra, string _recoverConst = "energy_recover_minutes")
{
    /// <summary>Seconds until it is full; negative afterwards.</summary>
    public double TimeLeft => FullAt - RecordContext.Current.Now;

    /// <summary>The time to regenerate one point.</summary>
    public double RecoverSeconds => 60 * (RecordContext.Current.Gamedata?.Constants.GetEnergyRecoverMinutes(_recoverConst) ?? 0);

    public int FreeEnergyAvailable
    {
        get
        {
            if (TimeLeft <= 0)
                return _max;
            // Clamp at 0, since client and server clocks differ slightly.
            return RecoverSeconds > 0 ? Math.Max(0, (int)MathF.Floor((float)(_max - TimeLeft / RecoverSeconds))) : 0;
        }
    }

    public int EnergyLeft => FreeEnergyAvailable + _extra;

    public int MaxEnergy => _max;

    /// <summary>The points still to regenerate.</summary>
    public int Missing => _max - FreeEnergyAvailable;

    internal (double Recover, int Max, int Extra) Values => (_recover, _max, _extra);

    /// <summary>Never later than it takes from empty to full, whatever was stored: the clock may have been ahead then.</summary>
    private double FullAt => RecoverSeconds > 0 ? Math.Min(_recover, RecordContext.Current.Now + _max * RecoverSeconds) : _recover;

    private bool IsFull => EnergyLeft >= _max;

    /// <returns>The Unix timestamp of the next point, or the current time if it is full.</returns>
    public double GetNextRecoverUTC() =>
        IsFull ? RecordContext.Current.Now : FullAt - RecoverSeconds * (_max - FreeEnergyAvailable - 1);

    /// <returns>In seconds.</returns>
    public double GetTimeForNextEnergyPoint() => IsFull || RecoverSeconds <= 0 ? 0 : TimeLeft % RecoverSeconds;

    /// <summary>Extra points are spent first and gained last. The point that is under way keeps its progress.</summary>
    /// <param name="points">Negative to spend, at most <see cref="EnergyLeft"/>.</param>
    public EnergyInfo Add(int points)
    {
        int extra = Math.Max(0, _extra + (points > 0 ? Math.Max(0, points - Missing) : points));
        int recovered = points - (extra - _extra);
        double recover = FullAt + Math.Max(0, -TimeLeft) - recovered * RecoverSeconds;
        return new(recover, _max, extra, _recoverConst);
    }

    /// <summary>Full, at a new maximum. Extra points stay.</summary>
    public EnergyInfo Refill(int max) => new(0, max, _extra, _recoverConst);
}
