/*
 * Collects details of the player, guild, device and build, and passes them as JSON to a static
 * method of the Android activity. The nickname and the address go along a second time as arguments
 * of their own.
 */
using System.Globalization;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using Newtonsoft.Json;
using ZorvSDK.Core;

namespace Brask.Sarvik.UI;

/// <summary>Opens the device's support form, filled with what support needs to know about the player.</summary>
public static class HelpDesk
{
    /// <summary>
    /// EnterEmailController passes this too when the player skips the address, so missing details
    /// look alike to support.
    /// </summary>
    public const string UNKNOWN = "N/A";

    private static readonly AndroidJavaClass activity = new(AndroidJavaClass.Package + ".GameActivity");

    public static void OpenTicket(string email)
    {
        var fields = CreateFields(email);
        if (AndroidJavaClass.DeviceSdk != null)
            activity.CallStatic("CallHelpDesk", [JsonConvert.SerializeObject(fields), fields["1001"], email]);
    }

    /// <summary>The keys are the help desk's field numbers.</summary>
    public static Dictionary<string, string> CreateFields(string email)
    {
        // May be null: the form then has this mark for the name, ids and guild, and "Guest" as the
        // sign-in.
        var user = ServiceLocator.Get<IUserProvider>()?.User;
        // The first provider that matches wins, so a user with both Facebook and Google is
        // reported as "Facebook".
        return new()
        {
            ["1001"] = user?.Nickname ?? UNKNOWN,
            ["1002"] = user?.Zorvex?.Id ?? UNKNOWN,
            ["1003"] = email,
            ["1004"] = (user == null ? null : ServiceLocator.Get<GuildManager>()?.CurrentGuild?.Name) ?? UNKNOWN,
            ["1005"] = user?.Id ?? UNKNOWN,
            ["1006"] = Device.Current.Model,
            ["1007"] = user switch
            {
                { Facebook: not null } => "Facebook",
                { Google: not null } => "Google",
                { GameCenter: not null } => "GameCenter",
                _ => "Guest",
            },
            ["1008"] = Device.Current.System,
            ["1009"] = BuildInfo.CL.ToString(CultureInfo.InvariantCulture),
        };
    }
}
