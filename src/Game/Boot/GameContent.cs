using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik;

/// <summary>The content shipped with the program: its classes, files and fonts.</summary>
public static class GameContent
{
    /// <summary>Registers it with the engine. Every entry point calls this first.</summary>
    /// <returns>The content folder.</returns>
    public static string Install()
    {
        AddClasses();
        GameStatics.ResetWithHost();
        GameLayers.Register();
        BraskBootParams.MarkLaunched();
        RecordContext.Default = new ClientRecordContext();
        string folder = Engine.Assets.FindContentFolder() ?? throw new DirectoryNotFoundException("The folder 'content' is missing");
        Engine.Assets.Install(folder);
        GameShaders.Install();
        // The Windows program's own icon, src/App/Sarvik.ico, shows the same lamp.
        WindowIcon.Show("icons/feature-summon");
        // Templates name a style; labels that code makes have none.
        Font.Default = Engine.Assets.Load<Font>("fonts/medium");
        // The tags of the texts keep their names, in the shades of this game.
        (RichText.Colors["green"], RichText.Colors["red"]) = (Palette.Get("gain"), Palette.Get("madder"));
        KeyFocus.Mark = Engine.Assets.Load<SceneObject>("elements/keymark.prefab");
        return folder;
    }

    /// <summary>The slow part of <see cref="Install"/>. A worker may do it beforehand.</summary>
    public static void AddClasses()
    {
        GameClasses.Add(typeof(Scheduler).Assembly);
        GameClasses.Add(typeof(GameContent).Assembly);
    }
}
