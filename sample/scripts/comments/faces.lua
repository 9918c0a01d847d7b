-- The readers' faces, and the frames of their live comments.
local Faces = {}
local COUNT, OWN = 3, -1

local function picture(name)
    return host.ResourceManager.Instance:GetUISprite("ProfileForm/" .. name)
end

-- The face is a number or its text; -1 is the player's own. An unknown one shows as the first.
function Faces.Show(image, face)
    face = math.tointeger(tonumber(face)) or 1
    if face == OWN then
        face = host.UserDataManager.Instance.userInfo.data.userinfo.avatar
    end
    image.Sprite = picture("img_renwu" .. (face >= 1 and face <= COUNT and face or 1))
end

-- These three get an id, an image and a scale. The templates give the sizes, so the scale goes unused.
function GameHelper.ShowAvatar(values)
    Faces.Show(values[1], values[0])
end

function GameHelper.ShowAvatarframe(values)
    values[1].Sprite, values[1].Enabled = picture("avatar_frame"), values[0] > 0
end

function GameHelper.ShowBarrageframe(values)
    values[1].Sprite = picture(values[0] > 0 and "barrage_frame1" or "barrage_frame")
end

return Faces
