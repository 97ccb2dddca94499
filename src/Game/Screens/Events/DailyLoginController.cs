namespace Brask.Sarvik.UI;

/// <summary>The monthly calendar of login rewards.</summary>
public sealed class DailyLoginController : UIComponentBase
{
    public static bool HasClaimableReward() => false;
}
