using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A place for a talent's icon. It loads another icon only if the next talent has one.</summary>
internal sealed class CastleTalentIcon(Transform? container)
{
    private string path = "";
    private CastleTalentController? icon;

    /// <param name="talent">Null empties the place.</param>
    public void Show(TalentConfig? talent)
    {
        string next = talent?.GetGamedata()?.GetTemplatePath() ?? "";
        if (next != path)
        {
            icon.Live()?.Object.Destroy();
            icon = next == "" ? null : UIPrefabsManager.LoadInto<CastleTalentController>(container, next);
            path = next;
        }
        if (talent != null)
            icon.Live()?.Init(talent);
    }
}
