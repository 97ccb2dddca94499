namespace Brask.Sarvik.UI;

/// <summary>Plays story dialogues.</summary>
public static class DialogManager
{
    public static void PlayDialogue(string dialogueId, Action? onComplete, bool loadEmptyScene) => onComplete?.Invoke();
}
