namespace Brask.Gameplay.Combat.NIS;

/// <summary>Says which intro a boss gets in which layout.</summary>
public sealed class BossIntroOverridesData
{
    public enum Intro
    {
        Default = 0,
        Special = 1,
        None = 2,
    }

    public sealed class BossIntroData
    {
        /// <summary>The boss's group in the game data.</summary>
        public string bossId = "";

        public Intro defaultIntro;

        /// <summary>The layouts in which <see cref="layoutsIntro"/> plays instead.</summary>
        public string[] layouts = [];

        public Intro layoutsIntro;
    }

    public BossIntroData[] data = [];

    public Intro IsIntroSpecial(string bossId, string layoutId) => Array.Find(data, entry => entry.bossId == bossId) switch
    {
        null => Intro.Default,
        var entry => entry.layouts.Contains(layoutId) ? entry.layoutsIntro : entry.defaultIntro,
    };
}
