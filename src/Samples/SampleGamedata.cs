using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using Newtonsoft.Json;

namespace Brask.Sarvik.UI;

/// <summary>The game data as the build packs it, for screens that open alone. Without a build there is none.</summary>
public sealed class SampleGamedata : Component, IGamedataProvider
{
    private const string PACKED = "../out/gamedata/gamedata.json.gzip";

    // The tables never change, so all tests can share them.
    private static readonly Lazy<GamedataWrapper?> tables = new(Read);

    public GamedataWrapper? Gamedata => tables.Value;

    public bool Initialized => Gamedata != null;

    public void DownloadGamedata(Action? onComplete) => onComplete?.Invoke();

    protected override void OnCreate() => ServiceLocator.Register<IGamedataProvider>(this);

    protected override void OnDestroy() => ServiceLocator.Unregister<IGamedataProvider>(this);

    private static GamedataWrapper? Read()
    {
        string file = Path.Combine(Engine.Assets.FindContentFolder()!, PACKED);
        if (!File.Exists(file))
            return null;
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(CompressionHelper.Decompress(File.ReadAllBytes(file)))));
        return JsonSerializer.CreateDefault().Deserialize<GamedataWrapper>(reader);
    }
}
