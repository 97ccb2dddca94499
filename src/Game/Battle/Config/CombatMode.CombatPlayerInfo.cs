/*
 * Gathers the player's party, support hero and profile details for a battle and converts the
 * fighters into simulation input. SetMercenaries fills the party lists together, and
 * CreatePlayerInput later reads them. The party lists are matched by position, so a change to the
 * order or length of one must be made in the others.
 */
using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Sarvik;

public sealed partial class CombatMode
{
    /// <summary>The player's side of a battle.</summary>
    public sealed class CombatPlayerInfo
    {
        public string? Nickname;
        public int Trophies;
        public string? GuildName;
        public string? GuildIcon;
        public int slot;

        /// <summary>Copies of the party, so that per-battle modifiers never reach the player's own heroes.</summary>
        public List<UserMercenary> Mercs = [];
        public List<UserTalent> Talents = [];

        /// <summary>Indexed like <see cref="Mercs"/>.</summary>
        public List<Talisman>[] MercTalismans = [];

        /// <summary>Indexed like <see cref="Mercs"/>.</summary>
        public List<MercenaryWeaponEnchantment?> MercEnchantments = [];
        public UserMercenary? SupportMerc;
        public List<Talisman>? SupportMercTalismans;
        public string? MatchRequestId;

        public static List<UserMercenary> CloneMercList(List<UserMercenary> source) => source.ConvertAll(hero =>
        {
            // Mods and CustomName are set before Copy runs, so anything Copy writes to them wins.
            var copy = new UserMercenary { Mods = [], CustomName = hero.CustomName };
            copy.Copy(hero);
            return copy;
        });

        public void SetMercenaries(List<UserMercenary> mercenaries, UserMercenary? supportMerc, List<Talisman>? supportTalismans)
        {
            Mercs = CloneMercList(mercenaries);
            // Talismans are looked up per hero in party order; a failed lookup gives an empty
            // list, which keeps the later indexes aligned.
            MercTalismans = [.. mercenaries.Select(hero => RecordContext.Current.FindTalismans(hero.EquippedTalismans) ?? [])];
            MercEnchantments = mercenaries.ConvertAll(hero => hero.WeaponEnchantment);
            SupportMerc = supportMerc;
            SupportMercTalismans = supportTalismans;
        }

        /// <summary>
        /// Without a support hero the support talismans are null, even if some were set; with one,
        /// missing talismans become an empty list.
        /// </summary>
        public SimInputCreator.PlayerInput CreatePlayerInput() => new()
        {
            Mercenaries = Mercs.ConvertAll(hero => hero.ToModel()),
            Talismans = [.. MercTalismans.Select(talismans => talismans.ToList<SimTalismanModel>())],
            SupportMerc = SupportMerc?.ToModel(),
            SupportMercTalismans = SupportMerc == null ? null : [.. SupportMercTalismans ?? []],
        };
    }
}
