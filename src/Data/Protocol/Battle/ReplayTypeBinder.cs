using Brask.Client.Model;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Brask;

/// <summary>Resolves the "$type" names of a replay text. Replays come from outside, so only the player's records are allowed.</summary>
internal sealed class ReplayTypeBinder : DefaultSerializationBinder
{
    private static readonly Type[] knownRecords =
        [typeof(UserMercenary), typeof(Talisman), typeof(MercenarySkill), typeof(MercenaryWeaponEnchantment)];

    public override Type BindToType(string? assemblyName, string typeName) =>
        Array.Find(knownRecords, type => type.FullName == typeName)
        ?? throw new JsonSerializationException($"A replay may not contain the class '{typeName}'");
}
