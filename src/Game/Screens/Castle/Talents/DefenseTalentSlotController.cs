using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The picture of a talent that defends, and how many of its places it fills.</summary>
public sealed class DefenseTalentSlotController : UIComponentBase
{
    [Stored] private Label? _NumberEquippedText = null;
    [Stored] private Image? _Image = null;
    [Stored] private SceneObject? LeaderGround = null;

    /// <param name="name">Among the icons of the siege talents.</param>
    public static Sprite? LoadIcon(string name) =>
        UIPrefabsManager.LoadSpriteOrDefault(Const.SIEGE_TALENTS_ICONS_DIR + name, Const.CASTLE_MANAGEMENT_DEFENSE_TALENT_SLOT_DEFAULT_ICON);

    public void Init(TalentConfig? config)
    {
        if (config?.GetGamedata() is not { } talent)
            return;
        SetNumberEquippedText(talent);
        SetImage(talent.Icon);
        LeaderGround.SafeSetActive(talent.IsLeaderTalent);
    }

    public void SetNumberEquippedText(CastleTalentData talent)
    {
        var (count, max) = TalentPlaces.CountPlaces(talent);
        _NumberEquippedText.SafeSetText($"{Const.INLINE_ICON_EQUIPPED} {count}/{max}");
    }

    public void SetImage(string imageName) => _Image.Live()?.Sprite = LoadIcon(imageName);
}
