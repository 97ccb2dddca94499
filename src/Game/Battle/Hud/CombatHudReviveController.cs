/*
 * Describes a revive offer by its battle, level, counter and two callbacks, one to give up and one
 * to revive with a potion; all are required, so a Config can't be created without them.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.UI;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

/// <summary>Offers to revive the fallen party.</summary>
public sealed class CombatHudReviveController : WindowController
{
    public sealed class Config
    {
        public required CombatModeConfig CombatConfig { get; init; }
        public required ChapterLevelData LevelData { get; init; }
        public required int ReviveCounter { get; init; }
        public required Action ForfeitRevive { get; init; }

        /// <summary>Takes the potion's id.</summary>
        public required Action<string> Revive { get; init; }
    }

    public void Init(Config config)
    {
    }
}
