using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The account's letters. One leaves the list when it is claimed or expires.</summary>
public sealed class UIPopup_PostBox : UIPopup
{
    [Authored] public LayoutGroup grid = null!;
    [Authored] public UIComponent_PostGrid rowTemplate = null!;

    /// <summary>The note that is shown while there is no letter.</summary>
    [Authored] public SceneObject noMail = null!;

    readonly ZDataFlagChecker dcPostBox = new(-1);

    static TotalGameData Data => GameDataManager.Instance.data;

    protected override void OnFrame()
    {
        if (dcPostBox.Check(Data.dfPostBoxChange)) BuildList();
    }

    void BuildList()
    {
        var posts = Data.account.postBox.accountPosts.FindAll(post => !post.IsDeleted());
        grid.Rebuild(rowTemplate.Object, posts, Fill);
        noMail.SetVisible(posts.Count == 0);

        void Fill(SceneObject child, DB_AccountPost post)
        {
            var row = child.Get<UIComponent_PostGrid>()!;
            row.SetData(post);
            row.btnThis.isMain = post == posts[0];      // Enter opens the first letter
        }
    }
}
