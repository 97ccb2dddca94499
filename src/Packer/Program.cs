using System.Security.Cryptography;
using Brask.Pellam;
using Brask.Sarvik.Packer;

if (args is not [var content, var packed])
{
    Console.Error.WriteLine("Packs the game data for the client to download: Packer CONTENT-FOLDER PACKED-FOLDER");
    return 2;
}

try
{
    Directory.CreateDirectory(packed);
    var documents = GamedataPacker.Pack(content);
    foreach (var (name, document) in documents)
        File.WriteAllBytes(Path.Combine(packed, name + ".json.gzip"), CompressionHelper.CompressString(document));

    // Written last, so that its presence means that the other files are complete.
    byte[] tables = CompressionHelper.StringToBytes(documents[GamedataPacker.TABLES]);
    File.WriteAllText(Path.Combine(packed, "gamedata.md5"), Convert.ToHexStringLower(MD5.HashData(tables)));
    return 0;
}
catch (Exception failure) when (failure is FormatException or IOException or UnauthorizedAccessException)
{
    // This format makes MSBuild list it as a build error.
    Console.Error.WriteLine($"{content} : error GAMEDATA: {failure.Message}");
    return 1;
}
