using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The sign of a room on the castle map, with its phase, name and might.</summary>
public sealed class CastleRoomSign : UIComponentBase
{
    [Stored] private ClipPlayer Board = null!;
    [Stored] private SceneObject NameGroup = null!;
    [Stored] private Label PhaseText = null!;
    [Stored] private Label NameText = null!;
    [Stored] private Label MightText = null!;

    /// <param name="isLocal">The player's own castle, and not the opponent's.</param>
    /// <param name="showsName">Without it only the might is left.</param>
    public void Show(CastleSectionData room, bool isLocal, bool showsName)
    {
        NameGroup.Active = showsName;
        PhaseText.Text = room.Phase;
        NameText.Text = LocalizeText(room.LocName);
        MightText.Text = CastleRooms.GetMightText(room, isLocal);
    }

    /// <summary>Drops in after so many seconds.</summary>
    public void PlayIntro(float delay)
    {
        Board.State()?.Time = -delay;
        Board.Play();
    }
}
