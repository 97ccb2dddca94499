using Engine;

namespace Brask.Pellam.FirstResponder;

/// <summary>The loader of the authoring editor. In the game it loads nothing.</summary>
public sealed class EditorAssetDataLoader : DataLoaderBase
{
    protected override IEnumerable<ResponseData> LoadResponses()
    {
        Log.Error($"{nameof(EditorAssetDataLoader)} works only inside the authoring editor");
        return [];
    }
}
