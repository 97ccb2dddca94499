using Brask.Sarvik.Packer;
using Engine;

namespace Brask.Tests.GameData;

/// <summary>The game data that is played with, packed from its sources.</summary>
internal static class SampleGame
{
    private static readonly Lazy<SortedDictionary<string, string>> documents = new(() => GamedataPacker.Pack(Content));

    public static string Content => Assets.FindContentFolder()!;

    public static string Tables => documents.Value[GamedataPacker.TABLES];

    /// <summary>The document of a further language.</summary>
    public static string Texts(string language) => documents.Value["loc_" + language];
}
