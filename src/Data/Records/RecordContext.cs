using System.Globalization;
using Brask.Client.Gamedata;

namespace Brask.Client.Model;

/// <summary>
/// What a record needs from outside itself: the tables, the clock, the texts and its owner's other records. Client and
/// server share the record classes and run in one process, so each brings its own context. This base class is the
/// empty one: no tables, no owner, texts are their ids and the clock stands at 0.
/// </summary>
public class RecordContext
{
    private static readonly AsyncLocal<RecordContext?> scoped = new();

    /// <summary>The context outside any <see cref="Use"/> scope. The client installs its own at the start.</summary>
    public static RecordContext Default { get; set; } = new();

    public static RecordContext Current => scoped.Value ?? Default;

    public virtual GamedataWrapper? Gamedata => null;

    /// <summary>Seconds since 1970-01-01 UTC.</summary>
    public virtual double Now => 0;

    public virtual UserStat? UserStat => null;

    /// <summary>Makes a context current for the calling flow of execution, until the scope is disposed.</summary>
    public static Scope Use(RecordContext context)
    {
        var scope = new Scope(scoped.Value);
        scoped.Value = context;
        return scope;
    }

    public virtual string Localize(string id) => id;

    public virtual string LocalizeOrdinal(int number) => number.ToString(CultureInfo.CurrentCulture);

    /// <summary>Escapes a player's text for use inside markup.</summary>
    public virtual string Quote(string text) => text;

    public virtual DateTime? ToLocalTime(long utcSeconds) => null;

    public virtual UserMercenary? FindMercenary(string? id) => null;

    /// <returns>The owned talismans among the ids, in their order.</returns>
    public virtual List<Talisman>? FindTalismans(List<string>? ids) => null;

    public virtual int GetItemQuantity(string id) => 0;

    public virtual bool IsAchievementUnlocked(string id) => false;

    /// <returns>The owner's request for help to the clan with this id.</returns>
    public virtual BaseMessage? FindHelpMessage(string messageId) => null;

    /// <summary>Writes the device's platform, language and hardware into a user record.</summary>
    public virtual void DescribeDevice(User user)
    {
    }

    public readonly struct Scope(RecordContext? outer) : IDisposable
    {
        public void Dispose() => scoped.Value = outer;
    }
}
