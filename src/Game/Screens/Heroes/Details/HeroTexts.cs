namespace Brask.Sarvik.UI;

/// <summary>Texts about heroes that several screens show.</summary>
internal static class HeroTexts
{
    /// <summary>Takes the names of the game data, in any letter case. Lamps have only a class.</summary>
    public static string GetRaceClassWeapon(string race, string classType, string weaponClass)
    {
        return race == "" ? Name(classType) : Texts.Localize("ID_RACE_CLASS_WEAPON_STATS", Name(race), Name(classType), Name(weaponClass));

        string Name(string value) => Texts.Localize("ID_" + value.ToUpperInvariant());
    }
}
