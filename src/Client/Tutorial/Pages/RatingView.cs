using Vantor;
using static ZOLT.RatingFeedback;

namespace ZOLT;

/// <summary>Asks how the player likes the game. Who likes it is led to the store's page, who does not is asked why.</summary>
public sealed class RatingView : TutorialPageBase
{
    private const int GoodRating = 4;

    public RatingButtonGroup m_RatingStars { get; set; } = null!;

    public PressWidget m_SubmitButton { get; set; } = null!;

    /// <summary>Whoever closes the page with one of these before submitting has not rated.</summary>
    public PressWidget[] m_NoButton { get; set; } = [];

    public SceneObject m_RatingPanel { get; set; } = null!;

    public SceneObject m_FeedbackPanel { get; set; } = null!;

    public TextField m_FeedbackInput { get; set; } = null!;

    public PressWidget m_FeedbackButton { get; set; } = null!;

    public SceneObject m_ThankPanel { get; set; } = null!;

    protected override void OnStart()
    {
        m_SubmitButton.AddButtonClickEvent(Submit);
        m_FeedbackButton.AddButtonClickEvent(() => SendFeedback(RatingAction.Rate, m_RatingStars.Rating, m_FeedbackInput.Text));
        Array.ForEach(m_NoButton, button => button.AddButtonClickEvent(() => SendFeedback(RatingAction.NotNow, 0, "")));
    }

    /// <summary>Nothing is sent that the player has not said.</summary>
    protected override void OnUpdate() => m_SubmitButton.Disabled = m_RatingStars.Rating == 0;

    private void Submit()
    {
        if (m_RatingStars.Rating < GoodRating)
        {
            (m_RatingPanel.Active, m_FeedbackPanel.Active) = (false, true);
            m_FeedbackInput.Begin();
            return;
        }

        SendFeedback(RatingAction.Rate, m_RatingStars.Rating, "");
        if (CommonUtil.OpenAppStore(AppConfig.Instance.Data.GetAppId()))
        {
            Context.Close();
        }
    }

    /// <summary>A page tells one answer.</summary>
    private void SendFeedback(RatingAction action, int rating, string feedback)
    {
        if (!m_ThankPanel.Active)
        {
            ClientTracker.Send(new RatingFeedback { action = $"{action}", score = rating, comments = feedback, reason = "" });
            m_RatingPanel.Active = false;
            m_FeedbackPanel.Active = false;
            m_ThankPanel.Active = true;
        }
    }
}

/// <summary>Stars to choose a number with. Each child is one, with an icon and a <see cref="ClickArea"/>.</summary>
public sealed class RatingButtonGroup : Script
{
    public bool m_FullByDefault { get; set; }

    public int Rating { get; private set; }

    public void SetRating(int score)
    {
        Rating = score;
        foreach ((int place, SceneObject star) in SceneObject.Children.Index())
        {
            star.GetScriptInTree<IconView>()!.Icon = place < score ? "star" : "star-pit";
        }
    }

    protected override void OnStart()
    {
        foreach ((int place, SceneObject star) in SceneObject.Children.Index())
        {
            star.GetScript<ClickArea>()!.Clicked += () => SetRating(place + 1);
        }

        SetRating(m_FullByDefault ? SceneObject.Children.Count : 0);
    }
}
