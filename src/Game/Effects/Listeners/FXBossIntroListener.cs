using Engine;

/// <summary>Accepts the boss-intro message and ignores it.</summary>
public sealed class FXBossIntroListener : FXMessageListener
{
    [Handler]
    public void BossIntro(string bossName)
    {
    }
}
