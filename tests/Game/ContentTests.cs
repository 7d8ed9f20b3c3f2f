/*
 * Builds the scenes and templates from their content files and gathers what is wrong in faults, so
 * that one run reports the lot. Faults come from three sides: exceptions caught by Try, errors
 * that Hear picks up from the log, and the rules in ExpectAnswers and ExpectEnter. Each test ends
 * with AssertNoFaults, without which nothing gathered would count.
 */
using System.Reflection;
using System.Xml;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI.Buttons;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Game.Tests;

/// <summary>Every scene and template of the game, built without waking it.</summary>
public sealed class ContentTests : IDisposable
{
    /// <summary>Buttons that cover a whole screen, and things that put on a show of their own when they are touched.</summary>
    private static readonly string[] silent =
        ["skip", "next", "onward", "anywhere", "cover", "filter", "night", "gallery", "touch", "poke", "drum", "mode", "box", "box1", "box2", "box3", "box4", "box5"];

    /// <summary>Popups whose green button spends, destroys or decides something, or founds it before all is filled in. Who hurries on with Enter mustn't do so.</summary>
    private static readonly string[] dear =
    [
        "AccessoryDissolutionComfirm", "AccessoryMixLuckOverConfirm", "AccessoryMixMaterialSelectConfirm", "AccessoryRecipeConfirmPopup",
        "AccessoryRemakeResultSelect", "AccountRestoration", "CharacterEvolutionConfirmPopup", "ColosseumBattleRemainNumShopBuyPopup",
        "CrafterChangeConfirm", "CreateGroupPopup", "FreeDropTradeConfirmPopup", "GachaConfirmPopup", "GroupInfoPopup", "GuildUnionConfirmApplicationPopup", "GuildUnionConfirmRemoveGuildPopup",
        "JobBoardSkillConfirmPopup", "LobbyCreating", "LobbyModifying", "PaymentShopPurchaseConfirm", "QuestApHealByJewelPopup", "SelectGatherCrystalPopup", "ShopAccessoryExtend", "ShopAgeConfirm",
        "ShopAgeConfirmPopup", "ShopPurchaseConfirm", "ShopRestockPopup", "ShopSellMaterialExecutePopup", "SpecificTradeLaw",
        "TotalLuckCraftAccessoryConfirmPopup", "UniqueShop",
    ];

    private readonly List<string> faults = [];

    /// <summary>
    /// The log is shared by the process. Dispose has to take the handler off again, or this
    /// instance would go on hearing the errors of other tests.
    /// </summary>
    public ContentTests() => Log.MessageReceived += Hear;

    public void Dispose() => Log.MessageReceived -= Hear;

    [Fact]
    public void Every_scene_can_be_built()
    {
        foreach (var name in Resources.Folder.SceneNames)
        {
            var scene = new Scene(name);
            // Count walks through what BuildScene returns, so that work done during the
            // enumeration is carried out as well.
            Try(() => _ = new ContentBuilder(Resources.ReadScene(name)).BuildScene(scene).Count());
            Array.ForEach([.. scene.Roots], root => ExpectAnswers(name, root));
            ExpectEnter(name, scene);
            scene.Clear();
        }

        AssertNoFaults();
    }

    [Fact]
    public void Every_template_can_be_built()
    {
        ContentFolder[] bundles = [.. Directory.GetDirectories(Path.Combine(Resources.ContentRoot, "bundles")).Select(static root => new ContentFolder(root))];
        foreach (var folder in bundles.Prepend(new(Resources.Folder.Root)))
        {
            // Content listed for SceneObject needn't be a template, so the root element of the XML
            // decides.
            foreach (var path in folder.PathsFor(typeof(SceneObject)).Where(path => IsTemplate(folder.Find(path, ".xml"))))
            {
                Try(() => ExpectAnswers(path, folder.Load<SceneObject>(path)!));
            }
        }

        AssertNoFaults();
    }

    private static bool IsTemplate(ContentFile? file)
    {
        using var reader = XmlReader.Create(file!.FullPath);
        return reader.IsStartElement("Template");
    }

    /// <summary>Whatever can be tapped has something to hit, and answers at once, audibly or by moving.</summary>
    private void ExpectAnswers(string file, SceneObject root)
    {
        // Buttons that aren't interactable are left out. One graphic that takes raycasts is
        // enough, and inactive ones count, since they may be shown later.
        faults.AddRange(root.GetComponentsInChildren<Component>(includeInactive: true)
            .Where(static part => part is Button { Interactable: true } or PressTriggerBase && !part.GetComponentsInChildren<Graphic>(includeInactive: true).Any(static graphic => graphic.RaycastTarget))
            .Select(part => $"{file}: no finger can hit '{part.SceneObject.Name}'."));
        // Only plain Buttons are judged, not derived types. Files under Shared/Styles and the
        // names in silent are exempt, and any one of the four components will do as an answer.
        faults.AddRange(root.GetComponentsInChildren<Button>(includeInactive: true)
            .Where(button => button.GetType() == typeof(Button) && !file.StartsWith("Shared/Styles/", StringComparison.Ordinal) && !silent.Contains(button.SceneObject.Name))
            .Where(static button => button.GetComponent<ImprexApplier>() is null && button.GetComponent<ButtonReactivity>() is null
                && button.GetComponent<ButtonSound>() is null && button.GetComponent<PointerClickSound>() is null)
            .Select(button => $"{file}: the button '{button.SceneObject.Name}' neither sounds nor moves when it is tapped."));
    }

    /// <summary>Enter presses the one green button of a popup.</summary>
    private void ExpectEnter(string file, Scene scene)
    {
        Button[] green = [.. scene.Roots.SelectMany(static root => root.GetComponentsInChildren<Button>(includeInactive: true)).Where(IsGreen)];
        // Scenes with no green button, or with several, aren't judged. It is a fault when both
        // sides of the last comparison agree: an enabled MainButton in a scene listed in dear, or
        // none in a popup that isn't listed. So "ShopRestockPopup" fails if Enter presses its
        // button, and a popup missing from the list fails if it doesn't.
        if (green is [var button] && scene.Roots.Any(static root => root.GetComponentInChildren<IPopup>(includeInactive: true) is not null) && button.GetComponent<MainButton>()?.enabled == true == dear.Contains(file))
        {
            faults.Add($"{file}: Enter {(dear.Contains(file) ? "presses" : "doesn't press")} the button '{button.SceneObject.Name}'.");
        }
    }

    /// <summary>
    /// The style must be the button's only source; one that mixes in a second isn't taken for
    /// green.
    /// </summary>
    private static bool IsGreen(Button button) => button.GetComponent<ImprexApplier>()?.ImprexSources is [var style] && style == Resources.Load<SceneObject>("Shared/Styles/ButtonGreen");

    private void AssertNoFaults() => Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));

    private void Try(Action build)
    {
        if (Record.Exception(build) is { } fault)
        {
            // A call by reflection wraps the real exception, whose full text tells where it arose.
            // For others the message is enough.
            faults.Add(fault is TargetInvocationException { InnerException: { } cause } ? cause.ToString() : fault.Message);
        }
    }

    private void Hear(LogMessage message)
    {
        if (message.Type is LogType.Error or LogType.Exception)
        {
            faults.Add(message.Text);
        }
    }
}
