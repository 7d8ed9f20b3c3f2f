namespace Walkthrough;

internal sealed class BookJourneys : Journeys
{
    [Journey(Traveller.Beginner)]
    public void The_book_rewards_each_companion_once()
    {
        TapFooter("menu");
        See("Menu");
        Tap("book");
        See("BookTop");
        Tap("characters");
        See("CharacterBook");
        Tap("sort");
        See("CharacterSortSetting");
        Escape();
        Reach("CharacterBook");
        Tap("Character", 0);
        See("CharacterBookDetail");
        Tap("otherStage");
        Wait(1);
        Look("evolved");
        Escape();
        Reach("CharacterBook");
        Tap("receiveAll");
        See("BookRewardReceiveMultiple");
        Wait(4);
        Look("done");
        Tap("done");
        See("CharacterBook");
    }
}
