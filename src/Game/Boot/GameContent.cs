using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik;

/// <summary>What comes with the program: its classes, its files and its letters.</summary>
public static class GameContent
{
    /// <summary>Makes it known to the engine. Every start of the game, or of a part of it, begins here.</summary>
    /// <returns>The folder in which it lies.</returns>
    public static string Install()
    {
        GameClasses.Add(typeof(Scheduler).Assembly);
        GameClasses.Add(typeof(GameContent).Assembly);
        GameStatics.ResetWithHost();
        RecordContext.Default = new ClientRecordContext();
        string folder = Engine.Assets.FindContentFolder() ?? throw new DirectoryNotFoundException("The folder 'content' is missing");
        Engine.Assets.Install(folder);
        // Templates name a style; labels that code makes have none.
        Font.Default = Engine.Assets.Load<Font>("fonts/medium");
        KeyFocus.Mark = Engine.Assets.Load<SceneObject>("elements/keymark.prefab");
        return folder;
    }
}
