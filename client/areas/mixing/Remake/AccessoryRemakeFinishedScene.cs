using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryRemakeFinishedSceneArgs(AccessoryRemakeFinishedResponse response) : SolvaneSceneArgsBase(SceneNames.AccessoryRemakeFinished)
{
    public AccessoryRemakeFinishedResponse Response => response;
}

/// <summary>An accessory as its remake has left it. The way on leads to another remake of it.</summary>
public sealed class AccessoryRemakeFinishedScene : CrafterSceneBase
{
    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public Button OK { get; set; } = null!;

    public override bool HasTitlebar => false;

    private AccessoryRemakeFinishedResponse Response => ((AccessoryRemakeFinishedSceneArgs)RawArg!).Response;

    private Accessory Remade => ApplicationContext.Current.User.AccessoryList.ByKey[Response.RemadeAccessory.UserAccessoryId];

    protected override void InitializeCore()
    {
        Card.Initialize(Unit.Default, SceneShared);
        BindClick(OK, () =>
        {
            var next = new AccessoryRemake();
            return next.GetTargetResponse().SelectMany(_ => NavigationService.Current.NavigateAsync(new AccessoryRemakeConfirmSceneArgs(next, Remade), SceneStackOperation.Clear));
        });
    }

    protected override void Fill(Arrival arrival)
    {
        Message.Text = (Response.IsChanged ? Term.Accessory.AccessoryRemakeFinishedChange : Term.Accessory.AccessoryRemakeFinishedRevert).GetTerm();
        Card.ShowAccessory(Remade);
    }
}
