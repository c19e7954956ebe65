/*
 * Lists the items that match two type drop-downs and a search text, and sends commands that give
 * them. The filter is read from the view each time the rows are generated, so a change of filter
 * only has to enter the page state again. Changing the main type rebuilds the sub types, and a
 * change of either type clears the search.
 */
namespace Yunfan.Game;

// The item browser: a click gives one of an item.
public sealed partial class SendMsg
{
    // What the drop-downs offer; the first of each is 0, for all.
    List<int> mainTypeList, subTypeList;

    static IEnumerable<TableItems> AllItems =>
        TableDataManager.GetAll<TableItems>().Where(static row => row.id > 0 && !string.IsNullOrEmpty(row.itemName));

    /// <summary>
    /// The index fits because Offer fills the drop-down in the order of the list it returns.
    /// </summary>
    int MainType => mainTypeList[view.dropDownMainType._curIndex];
    int SubType => subTypeList[view.dropDownSubType._curIndex];

    void InitItemData()
    {
        // The main types must come first, since OfferSubTypes reads MainType.
        mainTypeList = Offer(view.dropDownMainType, "主类型", AllItems.Select(static row => row.itemType));
        OfferSubTypes();
        view.dropDownMainType.onIndexChange = _ =>
        {
            OfferSubTypes();
            ClearSearch();
        };
        view.dropDownSubType.onIndexChange = _ => ClearSearch();
        view.btnSearchClear.onClick = ClearSearch;
        // Entering the current state again refreshes the rows with the new text.
        view.inputItemSearch.EndEdit = _ => ChangeState(pageState);
        view.btnGetAll.onClick = GMTools.InGameOnly(OnGetAllClick);
    }

    void OfferSubTypes() =>
        subTypeList = Offer(view.dropDownSubType, "子类型", AllItems.Where(row => row.itemType == MainType).Select(static row => row.subType));

    static List<int> Offer(ListDropDownHelper dropDown, string all, IEnumerable<int> types)
    {
        // Types 3, 1, 0, 3 become 0, 1, 3, shown as the text for all, "1" and "3".
        List<int> choices = [0, .. types.Where(static type => type != 0).Distinct().Order()];
        dropDown.SetTipList(choices.ConvertAll(type => type == 0 ? all : $"{type}"));
        dropDown.Init();
        dropDown.SetSelect(0);
        return choices;
    }

    void ClearSearch()
    {
        view.inputItemSearch.Text = "";
        ChangeState(PageState.Item);
    }

    IEnumerable<TableItems> GenItemDataList()
    {
        // Matches any part, ignoring case: "12" finds the ids 112 and 120 as well as names
        // containing it.
        bool Holds(string text) => text.Contains(view.inputItemSearch.Text, StringComparison.OrdinalIgnoreCase);
        return from row in AllItems
               where (MainType == 0 || row.itemType == MainType) && (SubType == 0 || row.subType == SubType)
               where Holds($"{row.id}") || Holds(row.itemName)
               orderby row.id
               select row;
    }

    IEnumerable<Row> ItemRows() => GenItemDataList().Select(row => new Row($"{row.id}", row.itemName, () =>
    {
        view.inputCode.Text = $"item add {row.id} 1";
        if (Tools.FullCmd(view.inputCode.Text).IsDone) PlaySuccessEffect("发送成功");
    }));

    void OnGetAllClick()
    {
        // Takes what the filter lets through, one of each, in a single message; with no match
        // nothing is sent.
        var values = new gm_values { Items = { GenItemDataList().Select(static row => new gm_item_add { ItemId = row.id, Num = 1 }) } };
        if (values.Items.Count == 0) return;
        GMTools.SendGMString("item addmore", values);
        PlaySuccessEffect("发送成功");
    }
}
