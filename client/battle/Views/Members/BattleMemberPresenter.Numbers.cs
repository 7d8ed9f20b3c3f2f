/*
 * Turns the results of an action into numbers on the field. ShowActivity sorts them into damage,
 * heal and miss; these ask GetShowNumberPositionAndOffsetUpdate for a place and pass it to the
 * field's visual side, which draws. Each request for a place can change the state that decides the
 * next one, so ask once for each number.
 */
using Solvane.Quorin.Features.Mathematics;
using Solvane.Quorin.Features.UI;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// What happens to the member, in numbers.
public abstract partial class BattleMemberPresenter
{
    private const float HurtSeconds = 0.1f;

    /// <summary>How far from the middle of the field a number may reach.</summary>
    private static readonly Vector2 numberReach = new(4.5f, 7);

    private SquareRangeRandomizer imageNumberRandomizer = null!;
    /// <summary>
    /// The lowest value lets the first number stand in the middle.
    /// </summary>
    private double lastOriginImageNumberTime = double.MinValue;

    public void ShowActivity(BattleActivityResponse activity)
    {
        switch (activity.Type)
        {
            case BattleActivityType.DamageHp or BattleActivityType.DamageMp:
                ShowDamage(activity.Value1, activity.NumberPresentationType, activity.NumberAssetId, activity.ActionCount);
                break;
            case BattleActivityType.HealHp or BattleActivityType.HealMp or BattleActivityType.HealTp:
                ShowHeal(activity.Value1, activity.NumberPresentationType, activity.NumberAssetId);
                break;
            case BattleActivityType.Miss:
                ShowMiss();
                break;
        }
    }

    /// <summary>The middle of the member, or somewhere beside it if a number has just appeared there. It is never behind the command panel.</summary>
    public Vector2 GetShowNumberPositionAndOffsetUpdate(int digits)
    {
        var place = Center;
        // The time counts from the last number in the middle, not from the last number. With a
        // limit of 0.5 seconds, numbers at 0, 0.3 and 0.6 seconds appear in the middle, beside it,
        // and in the middle again.
        if (Time.Now <= lastOriginImageNumberTime + BattlePresentationSettings.SettingsData.NumberEffectOriginForbiddenSeconds)
        {
            place += imageNumberRandomizer.Next();
        }
        else
        {
            lastOriginImageNumberTime = Time.Now;
        }

        // Half the width of the number, with some margin, so that its edge and not its middle
        // stays within reach. Four digits give 1.1875, which leaves 3.3125 to either side.
        var reach = (digits + 0.75f) * 0.25f;
        var side = numberReach.X - reach;
        var covered = ((RectTransform)FieldPresenter.CommandPanelPresenter.Transform).GetHeight() / UIScreen.Height;
        // Turns the panel's share of the screen height into a height on the field: a panel that
        // covers a quarter gives 14 * 0.25 - 7 = -3.5 as the lowest place.
        var bottom = (2 * numberReach.Y * covered) - numberReach.Y;
        return Vector2.Clamp(place, new(-side, bottom), new(side, numberReach.Y));
    }

    protected virtual void ShowDamage(int damage, NumberPresentationType presentationType, int numberAssetId, int actionCount)
    {
        Actor.SetSkeletonColor(SolvaneColor.AvatarSkeletonColor.DamagedRed);
        // A new hit replaces the timer of the one before, so the red lasts HurtSeconds from the
        // latest hit and an older timer cannot end it early.
        hurt.Disposable = Observable.Timer(HurtSeconds).Subscribe(_ => Actor.SetSkeletonColor(Color.White));
        var place = ShowImageNumber(damage, presentationType, numberAssetId);
        // The extra mark comes only with an action count of 1. It uses the place returned for the
        // number, as asking again could give another.
        if (actionCount == 1 && presentationType == NumberPresentationType.DamageStrong)
        {
            Member.BattleField.Visual.ShowWeak(damage, presentationType, numberAssetId, place);
        }
        else if (actionCount == 1 && presentationType == NumberPresentationType.DamageWeak)
        {
            Member.BattleField.Visual.ShowRegist(damage, presentationType, numberAssetId, place);
        }
    }

    protected virtual void ShowHeal(int heal, NumberPresentationType presentationType, int numberAssetId) => ShowImageNumber(heal, presentationType, numberAssetId);

    /// <summary>
    /// A miss has no digits and is given the room of three.
    /// </summary>
    protected virtual void ShowMiss() => Member.BattleField.Visual.ShowMiss(GetShowNumberPositionAndOffsetUpdate(3), lastCommandSkillCategory);

    private Vector2 ShowImageNumber(int value, NumberPresentationType presentationType, int numberAssetId)
    {
        // A TP heal is counted as two characters wider than its digits: 50 asks for the room of
        // four.
        var letters = presentationType == NumberPresentationType.HealTp ? 2 : 0;
        var place = GetShowNumberPositionAndOffsetUpdate(letters + $"{value}".Length);
        Member.BattleField.Visual.ShowImageNumber(value, presentationType, numberAssetId, place);
        return place;
    }
}
