/*
 * Holds the texts that the tutorial's battles show and turns numbers from the script into things
 * to display. GetMessageById looks its number up in one static table and returns a changed copy of
 * the record, so the shared entries stay as they are from one call to the next. GetSummaryTypeById
 * doesn't touch the table: it only maps a number to a kind of summary popup. An unknown number
 * throws in neither method, but gives null from the first and None from the second, which callers
 * have to expect.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <param name="HideArrow">The message waits for something else than a tap.</param>
public sealed record TutorialQuestBattleEventMessage(string Title, string Body, bool HideArrow = false, VerticalAlignment Alignment = VerticalAlignment.Center);

/// <summary>What the tutorial's battles say.</summary>
public static class TutorialQuestBattleEventMessageGetter
{
    /// <summary>
    /// Entries leave Alignment at its default because GetMessageById sets it on the copy it
    /// returns. The mark {0} is filled in for Body only, so a Title can't use it. With a modeCost
    /// of 100 and an alignmentId of 1, entry 112 comes out with 100 in its first line and placed at
    /// the top. The entries are written through the indexer, so a number used twice wouldn't throw:
    /// the later text would silently replace the earlier one.
    /// </summary>
    private static readonly Dictionary<int, TutorialQuestBattleEventMessage> messages = new()
    {
        [101] = new("殲滅敵人", "使用技能，攻擊敵人", HideArrow: true),
        [102] = new("技能等候時間", "技能等候時間\n歸零時，技能發動!!"),
        [103] = new("擊破敵人", "使用技能打倒\n剩下的敵人!!"),
        [111] = new("無雙的發動", "使用角色技能時\n根據消耗的MP，TP會增加"),
        [112] = new("無雙的發動", "TP累積至{0}以上時\n發動無雙吧!!"),
        [113] = new("無雙的發動", "無雙發動中，技能發動的速度會變快!!\n連續發動技能，打倒敵人!!", HideArrow: true),
        [201] = new("技能的發動", "發動角色技能\n需要消耗MP"),
        [202] = new("技能的發動", "注意MP殘量"),
        [203] = new("技能的發動", "所需的MP\n依技能不同有所差異"),
        [204] = new("技能的發動", "發動職業技能\n需要消耗TP"),
        [205] = new("技能的發動", "TP從零開始計算\n會根據消耗的MP增加"),
        [206] = new("技能的發動", "所需的TP\n依技能不同有所差異"),
        [211] = new("敵人的必殺技", "有些敵人擁有必殺技"),
        [212] = new("敵人的必殺技", "必殺技的技能倒數\n外觀和一般的倒數不同"),
        [213] = new("敵人的必殺技", "在必殺技發動前打倒敵人吧!!"),
        [214] = new("目標指定", "瞄準敵人攻擊時\n要先點選敵人", HideArrow: true),
        [215] = new("目標指定", "指定成功時\n敵人會有標示"),
        [216] = new("目標指定", "目標指定\n有可能會被妨礙"),
        [301] = new("指定的妨礙", "目標指定\n有可能會被妨礙"),
        [302] = new("指定的妨礙", "試著指定\n這個敵人", HideArrow: true),
        [311] = new("指定的妨礙", "目標已鎖定"),
        [312] = new("指定的妨礙", "這個狀態下\n只能攻擊這個敵人"),
        [401] = new("召喚技能", "這裡被分配到的技能\n是名為召喚技能的強力技能"),
        [402] = new("召喚技能", "試著發動技能吧", HideArrow: true),
        [411] = new("技能的妨礙", "再使用一次召喚技能吧", HideArrow: true),
        [412] = new("技能的妨礙", "敵人的「暈眩攻擊」\n妨礙了技能的發動!!"),
        [413] = new("技能的妨礙", "遭到「暈眩」時\n待發動的技能會全部取消"),
        [414] = new("技能的妨礙", "小心「暈眩」\n戰鬥吧"),
        [421] = new("暈眩的無效化", "這是敵人發動必殺技的\n前一刻"),
        [422] = new("暈眩的無效化", "用洛恩的暈眩攻擊\n阻止必殺技發動吧"),
        [423] = new("暈眩的無效化", "敵人張開暈眩防護罩!!\n這樣暈眩就會被無效化"),
        [424] = new("暈眩的無效化", "對擁有暈眩防護罩的敵人\n無法使其暈眩"),
        [1101] = new("同伴的危機", "洛恩和緹瑪的HP正在減少"),
        [1102] = new("同伴的危機", "並且敵人正在準備攻擊中\n這樣下去會有人被擊倒"),
        [1103] = new("同伴的危機", "使用「挑釁」技能\n吸引敵人的攻擊吧"),
        [1104] = new("同伴的危機", "首先，先指定敵人"),
        [1105] = new("同伴的危機", "指定成功了\n使用「挑釁」吧", HideArrow: true),
        [1106] = new("同伴的危機", "用挑釁吸引了敵人的攻擊\n成功保護了同伴"),
        [1107] = new("同伴的危機", "使用挑釁時會附加防禦增益效果\n減少自身受到的傷害\n請積極使用吧", HideArrow: true),
        [1201] = new("行動力的不足", "洛恩和緹瑪的MP正在減少"),
        [1202] = new("行動力的不足", "這樣下去\n就無法使用技能了"),
        [1203] = new("行動力的不足", "藉由使用「魔力汲取」\n可增加自己跟同伴的MP"),
        [1204] = new("行動力的不足", "試著使用吧", HideArrow: true),
        [1205] = new("行動力的不足", "因為MP增加\n洛恩和緹瑪\n能使用技能了"),
        [1206] = new("行動力的不足", "魔法師是擅長\n增加同伴MP的角色\n請積極使用「魔力汲取」吧", HideArrow: true),
        [1301] = new("行動的妨礙", "敵人正準備\n發動強力的必殺技"),
        [1302] = new("行動的妨礙", "用「暈眩攻擊」\n妨礙敵人的行動吧"),
        [1303] = new("行動的妨礙", "首先，先指定敵人"),
        [1304] = new("行動的妨礙", "指定成功了\n使用「暈眩攻擊」吧", HideArrow: true),
        [1305] = new("行動的妨礙", "用「暈眩攻擊」\n成功阻止了敵人的必殺技"),
        [1306] = new("行動的妨礙", "敵人的必殺技威力非常強大\n請使用「暈眩攻擊」\n積極地妨礙、阻止吧", HideArrow: true),
        [1401] = new("同伴的復活", "洛恩無法戰鬥了"),
        [1402] = new("同伴的復活", "用「治癒之手」可復活\n無法戰鬥的同伴"),
        [1403] = new("同伴的復活", "首先，先指定洛恩"),
        [1404] = new("同伴的復活", "指定成功了\n使用「治癒之手」吧", HideArrow: true),
        [1405] = new("同伴的復活", "成功地復活了洛恩"),
        [1406] = new("同伴的復活", "「治癒之手」也可用於恢復\n請根據隊伍的狀況\n也積極地使用恢復吧", HideArrow: true),
    };

    /// <param name="id">None is said for one that doesn't exist.</param>
    /// <param name="alignmentId">1 for the top, 2 for the bottom.</param>
    /// <param name="modeCost">The TP that the user's mode takes.</param>
    public static TutorialQuestBattleEventMessage? GetMessageById(int id, int alignmentId, int modeCost) => messages.TryGetValue(id, out var message)
        ? message with
        {
            Body = message.Body.Replace("{0}", $"{modeCost}"),
            Alignment = alignmentId switch { 1 => VerticalAlignment.Top, 2 => VerticalAlignment.Bottom, _ => VerticalAlignment.Center },
        }
        : null;

    /// <summary>
    /// The range is checked first because a cast from int to an enum succeeds for numbers without a
    /// member too. Zero, negative numbers and those above BattleRoleDescription therefore become
    /// None. That member is the upper bound, so a popup type with a higher value gives None until
    /// the bound is moved.
    /// </summary>
    public static TutorialSummaryPopupType GetSummaryTypeById(int id) =>
        id is >= 1 and <= (int)TutorialSummaryPopupType.BattleRoleDescription ? (TutorialSummaryPopupType)id : TutorialSummaryPopupType.None;
}
