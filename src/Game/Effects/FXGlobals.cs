using Engine;

public static class FXGlobals
{
    /// <summary>The name of the layout object that holds the preview stages.</summary>
    public const string MOVELAYOUTID = "default_layout";

    public static SceneObject? FindStageAnchor(string name) => Scenes.Find($"{MOVELAYOUTID}/stage0/{name}");
}
