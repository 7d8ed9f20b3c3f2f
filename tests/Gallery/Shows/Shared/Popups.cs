using Solvane.Quorin.Areas.Shared.Scenes;

namespace Gallery.Shows.Shared;

internal static class Popups
{
    [Show("Shared/Questions", 2.4f, 4.4f, 6.4f, 8.4f)]
    private static void Questions() => Widgets.Ask(
        new ImportantlyExecutePopupSceneArgs("拆下飾品", "這件飾品正裝在「夜巡隊」上。要拆下來當材料嗎？", "拆下", null),
        new ImportantlyExecutePopupSceneArgs(Widgets.LongName, Widgets.LongText + Widgets.LongText, "拆下來並當作合成材料使用", null, true),
        new SolvaneObjectSimpleDetailPopupSceneArgs(new Thing("燈油", 3, "Icons/ExpPotion", "山下油行每天現榨。")),
        new SolvaneObjectSimpleDetailPopupSceneArgs(new Thing(Widgets.LongName, 3, "Icons/Chest", Widgets.LongText + Widgets.LongText)));
}
