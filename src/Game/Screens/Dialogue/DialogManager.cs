using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays story dialogues, one at a time. Each request completes exactly once, also when nothing could be played.</summary>
public static class DialogManager
{
    private static SceneObject? _dialogObject;

    public static bool IsPlaying => _dialogObject.Live() != null;

    /// <param name="onComplete">Called when the last line was dismissed or the dialogue skipped.</param>
    /// <param name="loadEmptyScene">Leaves the current mode first, so that the dialogue plays over an empty scene.</param>
    /// <param name="waitsForPlayer">No line continues by itself.</param>
    public static void PlayDialogue(string dialogueId, Action? onComplete, bool loadEmptyScene, bool waitsForPlayer = false)
    {
        if (_dialogObject.Live() != null)
            Refuse("PlayDialogue: Already a dialogue playing. Ignoring.", onComplete);
        else if (GameModeManager.Instance is not { } modes)
            Refuse("PlayDialogue: No GameModeManager.", onComplete);
        else if (!loadEmptyScene)
            PlayDialogueInternal(dialogueId, onComplete, waitsForPlayer);
        else
            modes.SetMode(
                GameModeManager.GameModeType.TransitionMode,
                new TransitionMode.Config
                {
                    OnBeforeFadeIn = () => PlayDialogueInternal(dialogueId, () => App.Run(CompleteWhenSwitched(modes, onComplete)), waitsForPlayer),
                    OnCancelled = onComplete,
                },
                forceLoad: true);
    }

    /// <summary>A dialogue can be skipped while its scene still fades in, when no other mode could be entered.</summary>
    private static IEnumerator<Wait> CompleteWhenSwitched(GameModeManager modes, Action? onComplete)
    {
        while (modes.IsSwitching)
            yield return Wait.Frame;
        onComplete?.Invoke();
    }

    private static void PlayDialogueInternal(string dialogueId, Action? onComplete, bool waitsForPlayer)
    {
        if (_dialogObject.Live() != null)
            Refuse("PlayDialogueInternal: Already a dialogue playing. Ignoring.", onComplete);
        else if (ServiceLocator.Get<IGamedataProvider>()?.Gamedata is not { } gamedata)
            Refuse("PlayDialogueInternal: No game data provider.", onComplete);
        else if (gamedata.Dialogues.GetDialogueSequence(dialogueId) is not [_, ..] lines)
            Refuse("No dialogues found for id: " + dialogueId, onComplete);
        else if (OpenScreen() is not { } screen)
            onComplete?.Invoke();
        else
            Play(screen, lines, onComplete, waitsForPlayer);
    }

    private static DialogController? OpenScreen()
    {
        if (UIPrefabsManager.Load(Const.DIALOGUE_SCREEN_PREFAB) is not { } opened)
        {
            LogManager.LogError("Unable to load " + Const.DIALOGUE_SCREEN_PREFAB, LogChannel.UI);
            return null;
        }
        if (opened.Get<DialogController>() is { } screen)
            return screen;
        LogManager.LogError("Unable to load dialogue screen prefab.", LogChannel.UI);
        opened.Destroy();
        return null;
    }

    private static void Play(DialogController screen, List<DialogueData> lines, Action? onComplete, bool waitsForPlayer)
    {
        _dialogObject = screen.Object;
        WindowsManager.AddToCanvas(screen.Object, UILayer.DIALOGUE);
        screen.Init(lines, () =>
        {
            // Forget it first: the caller may start the next dialogue.
            _dialogObject = null;
            WindowsManager.RemoveFromCanvas(screen.Object, delete: true, changeParent: true);
            onComplete?.Invoke();
        }, waitsForPlayer);
    }

    private static void Refuse(string reason, Action? onComplete)
    {
        LogManager.Log(reason);
        onComplete?.Invoke();
    }
}
