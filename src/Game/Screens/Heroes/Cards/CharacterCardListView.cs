namespace Brask.Sarvik.UI;

/// <summary>A scrolling list of hero cards.</summary>
public sealed class CharacterCardListView : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        /// <summary>One for each card. They stay the caller's.</summary>
        public List<UICharacterCardView.Config> mercenaryConfigs = [];

        /// <summary>The template of every card.</summary>
        public string cellPrefab = Const.CHARACTER_CARD_PREFAB;
    }

    public ScrollView? ScrollView;
    private Config? config;

    public void Init(Config config)
    {
        this.config = config;
        ScrollView ??= Get<ScrollView>();
        ScrollView?.Delegate = this;
        Refresh();
    }

    public void Refresh() => ScrollView?.SetDirty();

    public int CellCount() => config?.mercenaryConfigs.Count ?? 0;

    public string GetCellPath(int index) => config?.cellPrefab ?? "";

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (GetCardConfig(index) is { } card)
            cell.Get<UICharacterCardBaseView>()?.Init(card);
    }

    public UICharacterCardView.Config? GetCardConfig(int index) => index >= 0 && index < CellCount() ? config!.mercenaryConfigs[index] : null;

    /// <returns>Null while the card is out of view.</returns>
    public UICharacterCardBaseView? GetCard(int index) =>
        GetCardConfig(index) == null ? null : ScrollView?.GetCellByIndex(index)?.Get<UICharacterCardBaseView>();

    /// <returns>-1 if no card shows that hero.</returns>
    public int FindMatchingCardConfigIndex(string mercenaryId) => config?.mercenaryConfigs.FindIndex(card => card.UserMercenary?.ID == mercenaryId) ?? -1;

    /// <summary>Scrolls there. The list starts at the first card, so nothing happens for that one.</summary>
    public void SetScrollViewIndex(int index)
    {
        if (index <= 0 || index >= CellCount())
            return;
        Refresh();
        ScrollView?.ScrollToIndex(index, immediate: false);
    }
}
