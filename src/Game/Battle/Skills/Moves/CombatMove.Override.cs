using Brask.Client.Gamedata;

namespace Brask.Gameplay.Combat;

public sealed partial record CombatMove
{
    /// <summary>A move for the units of one rig, weapon, group or race, or the default for all others.</summary>
    public sealed record CombatOverrideMove : IRenderable
    {
        private const string Any = "none";

        public bool Default = true;

        /// <summary>"none" matches every rig.</summary>
        public string Rig = Any;

        /// <summary>"none" matches every weapon.</summary>
        public string Weapon = Any;

        /// <summary>Empty matches every group.</summary>
        public string Group = "";

        /// <summary>Empty matches every race.</summary>
        public string Race = "";

        /// <summary>The id of a template in "fx_bundle/Moves/".</summary>
        public string MoveName = "";

        public CombatOverrideMove()
        {
        }

        public CombatOverrideMove(string rig, string weapon) => SetParameters(rig, weapon);

        public bool HasMove => MoveName != "";

        /// <summary>The preloaded template.</summary>
        public Move? MovePrefab { get; private set; }

        public string AnimClipFilter => "an_chr_" + NameParts;
        public string DisplayName => MoveName;
        public bool Collapsed { get; set; }
        public bool HideSkillOptions { get; set; }

        private string NameParts => $"{(Rig == Any ? "all" : Rig)}_{(Weapon == Any ? "any" : Weapon)}_";

        /// <summary>Reads the short form used in templates: the id of a default move.</summary>
        public static CombatOverrideMove Parse(string text) => new() { MoveName = text };

        public void SetParameters(string rig, string weapon)
        {
            Default = rig == "" && weapon == "";
            Rig = rig == "" ? Any : rig;
            Weapon = weapon == "" ? Any : weapon;
        }

        public bool CheckOverrideParameters(MercenaryData data) => CheckOverrideParameters(data.RigType, data.WeaponType, data.Group, data.Race);

        public bool CheckOverrideParameters(string rig, string weapon, string mercGroup, string race) => Default
            || ((Rig == Any || Rig == rig) && (Weapon == Any || Weapon == weapon) && (Group == "" || Group == mercGroup) && (Race == "" || Race == race));

        public Move? LoadMove() => MovePrefab = HasMove ? FXManager.Instance.PreloadMove(MoveName, AssetManager.AssetStorage.TEMPORARY) : null;

        public void Unload() => MovePrefab = null;

        public string MovePrefabName(string skillName) => "pf_mov_chr_" + NameParts + skillName;

        public bool Render() => true;
    }
}
