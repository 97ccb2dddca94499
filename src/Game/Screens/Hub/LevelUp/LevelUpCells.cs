using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Loads the cells and icons of the level-up views.</summary>
internal static class LevelUpCells
{
    public const string TALENT_ICONS_DIR = Const.CASTLE_MANAGEMENT_OLD_DIR + "TalentPrefabs/";
    public const string SECTION_ICONS_DIR = Const.COMMON_ICONS_DIR + "CastleSections/";

    /// <summary>A cell that arrives after its view has gone is dropped.</summary>
    public static void Add<T>(string template, SceneObject parent, Action<T> fill) where T : Component =>
        UIPrefabsManager.LoadAsync<T>(template, instantiate: true, cell =>
        {
            if (cell == null || parent.Live() == null)
            {
                cell?.Object.Destroy();
                return;
            }

            cell.Object.SetParent(parent);
            fill(cell);
        });

    public static Sprite? LoadIcon(string path) => UIPrefabsManager.LoadSpriteOrDefault(path, TALENT_ICONS_DIR + "icon_siege_default");
}
