/*
 * Carries one chat message; its text form leaves out the name when it is empty.
 */
namespace PacketDef;

/// <summary>A line of the chat.</summary>
public sealed class ChattingData
{
    public string channel = "", nickName = "", text = "";
    public DateTime utcTime;

    public override string ToString() => string.IsNullOrEmpty(nickName) ? text : $"{nickName} : {text}";
}
